import { StyleSheet, View } from 'react-native';
import { theme } from '@/constants/theme';
import { useCallState } from '../CallScope';
import { useHostControlSettings } from '../inCall/useHostControlSettings';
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
  if (isInPiPMode) return null;

  return (
    <View>
      <SpeakingWhileMutedNotification />
      <ControlsRow style={styles.bar}>
        <AudioRouteButton />
        {isVideoEnabled && !hideVideoButton && <CustomToggleVideoPublishingButton />}
        {!hideMuteButton && <CustomToggleAudioPublishingButton />}
        <HangUpButton onPress={onHangupCallHandler} />
      </ControlsRow>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: theme.colors.whiteOpacity.bordersAndButtons,
    backgroundColor: theme.colors.base.black,
  },
});
