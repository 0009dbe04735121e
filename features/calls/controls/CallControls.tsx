import { StyleSheet, View } from 'react-native';
import { theme } from '@/constants/theme';
import { useCallCustomData, useCallState } from '../CallScope';
import { useHostControlSettings } from '../inCall/useHostControlSettings';
import { CallSwitchModalManager } from '../switch/CallSwitchModalManager';
import { CallSwitchVideoButton } from '../switch/CallSwitchVideoButton';
import { useCallSwitchModalActions } from '../switch/useCallSwitchModalActions';
import { AudioRouteButton } from './AudioRouteButton';
import { ControlsRow, HangUpButton } from './ControlsRow';
import { SpeakingWhileMutedNotification } from './SpeakingWhileMutedNotification';
import { CustomToggleAudioPublishingButton, CustomToggleVideoPublishingButton } from './toggles';

interface CallControlsProps {
  isInPiPMode?: boolean;
  onHangupCallHandler: () => void;
  /** For the switch to video. */
  addCoins?: () => void;
}

export function CallControls({ isInPiPMode = false, onHangupCallHandler, addCoins }: CallControlsProps) {
  const isVideoEnabled = useCallState((state) => state.isVideoEnabled);
  const { hideMuteButton, hideVideoButton } = useHostControlSettings();
  const canSwitch = Boolean(useCallCustomData().bookingDetails?.settings?.audio_to_video?.enable);
  // In the small window too: the other side's request must not be missed.
  const callSwitch = useCallSwitchModalActions({ addCoins });
  if (isInPiPMode) return null;

  return (
    <>
      <View>
        <SpeakingWhileMutedNotification />
        <ControlsRow style={styles.bar}>
          <AudioRouteButton />
          {!isVideoEnabled && canSwitch && (
            <CallSwitchVideoButton
              onPressHandler={callSwitch.handleOutgoingSwitchRequest}
              loading={callSwitch.isBusy}
            />
          )}
          {isVideoEnabled && !hideVideoButton && <CustomToggleVideoPublishingButton />}
          {!hideMuteButton && <CustomToggleAudioPublishingButton />}
          <HangUpButton onPress={onHangupCallHandler} />
        </ControlsRow>
      </View>
      <CallSwitchModalManager config={callSwitch.callSwitchModalConfig} />
    </>
  );
}

const styles = StyleSheet.create({
  bar: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: theme.colors.whiteOpacity.bordersAndButtons,
    backgroundColor: theme.colors.base.black,
  },
});
