import { Animated, StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import { useEntrance } from '@/libs/ui-kit/animation';
import { useColumn } from '@/libs/ui-kit/column';
import { useIsInPiPMode } from '@/platform/kits/videoService/views';
import { useSpoken } from '@/platform/views/useSpoken';
import { useControlsHeight } from '../controls/ControlsRow';
import type { OverlayDisplay } from './overlayTimer';
import { useCallStateManager, type CallStateOptions } from './useCallStateManager';

/** Says what is wrong with the connection, and how long it is waited for. The controls stay free. */
export function CallStateOverlay(options: CallStateOptions) {
  const display = useCallStateManager(options);
  const isInPiPMode = useIsInPiPMode();
  return display.overlayMessage === null || isInPiPMode ? null : <Layer {...display} />;
}

function Layer({ overlayMessage, timerValue }: OverlayDisplay) {
  const bottom = useControlsHeight();
  const column = useColumn();
  const shown = useEntrance(500);
  const spoken = useSpoken(overlayMessage);
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [20, 0] });

  return (
    <View testID="connection-notice" style={[styles.layer, { bottom }]}>
      <Animated.View style={[styles.lines, column, { opacity: shown, transform: [{ translateY }] }]}>
        <Text role="alert" {...spoken} style={styles.message}>
          {overlayMessage}
        </Text>
        {timerValue !== null && (
          <Text style={styles.seconds}>{`${timerValue} second${timerValue > 1 ? 's' : ''}`}</Text>
        )}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    justifyContent: 'center',
    paddingHorizontal: 32,
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
  // On a card of their own, or they would stand across somebody's face.
  lines: {
    gap: 8,
    justifyContent: 'center',
    minHeight: 144,
    padding: 20,
    borderRadius: 16,
    backgroundColor: colors.secondary.secondary800,
  },
  message: { ...typography.title2, color: colors.base.white, textAlign: 'center' },
  seconds: {
    ...typography.title1,
    color: colors.base.white,
    textAlign: 'center',
    fontVariant: ['tabular-nums'],
  },
});
