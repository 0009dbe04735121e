import { StyleSheet, View } from 'react-native';
import { theme } from '@/constants/theme';
import { useCallCustomData, useCallState } from '../CallScope';
import { useHostControlSettings } from '../inCall/useHostControlSettings';
import { CallSwitchModalManager } from '../switch/CallSwitchModalManager';
import { useCallSwitchModalContext } from '../switch/CallSwitchModalProvider';
import { CallSwitchVideoButton } from '../switch/CallSwitchVideoButton';
import { AudioRouteButton } from './AudioRouteButton';
import { ControlsRow } from './ControlsRow';
import { HangUpButton } from './HangUpButton';
import { SpeakingWhileMutedNotification } from './SpeakingWhileMutedNotification';
import { CustomToggleAudioPublishingButton, CustomToggleVideoPublishingButton } from './toggles';

interface CallControlsProps {
  isInPiPMode?: boolean;
  onHangupCallHandler: () => void;
}

export function CallControls({ isInPiPMode = false, onHangupCallHandler }: CallControlsProps) {
  const isVideoEnabled = useCallState((state) => state.isVideoEnabled);
  const { hideMuteButton, hideVideoButton } = useHostControlSettings();
  const canSwitch = Boolean(useCallCustomData().bookingDetails?.settings?.audio_to_video?.enable);
  const { handleOutgoingSwitchRequest, isCallSwitchModalVisible, isAsking } = useCallSwitchModalContext();
  if (isInPiPMode) return null;

  return (
    <>
      <View>
        <SpeakingWhileMutedNotification />
        <ControlsRow style={styles.bar}>
          <AudioRouteButton />
          {!isVideoEnabled && canSwitch && (
            <CallSwitchVideoButton
              onPressHandler={handleOutgoingSwitchRequest}
              loading={isCallSwitchModalVisible || isAsking}
            />
          )}
          {isVideoEnabled && !hideVideoButton && <CustomToggleVideoPublishingButton />}
          {!hideMuteButton && <CustomToggleAudioPublishingButton />}
          <HangUpButton onPress={onHangupCallHandler} />
        </ControlsRow>
      </View>
      <CallSwitchModalManager />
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
