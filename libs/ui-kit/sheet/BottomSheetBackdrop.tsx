import { Animated, Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import type { UiKitTheme } from '../theme';
import { useBottomSheet } from './contexts';

interface BottomSheetBackdropProps {
  theme: UiKitTheme;
  style?: StyleProp<ViewStyle>;
  appearsOnIndex?: number;
  disappearsOnIndex?: number;
  opacity?: number;
  /** "collapse" closes the sheet, too. With "none" touches reach the screen. */
  pressBehavior?: 'close' | 'collapse' | 'none';
}

/** Dims the screen as the sheet around it rises, and takes touches once that has arrived. */
export function BottomSheetBackdrop({
  theme,
  style,
  appearsOnIndex = 0,
  disappearsOnIndex = -1,
  opacity = 1,
  pressBehavior = 'close',
}: BottomSheetBackdropProps) {
  const { index, animatedIndex, close } = useBottomSheet();
  const dimming = animatedIndex.interpolate({
    inputRange: [disappearsOnIndex, appearsOnIndex],
    outputRange: [0, opacity],
    extrapolate: 'clamp',
  });

  return (
    <>
      <Animated.View
        style={[
          style,
          styles.shade,
          { backgroundColor: theme.colors.backdrop },
          theme.styles?.backdrop,
          { opacity: dimming },
        ]}
      />
      {pressBehavior !== 'none' && index >= appearsOnIndex && (
        <Pressable role="button" aria-label="Dismiss" style={styles.touchArea} onPress={close} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  shade: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  touchArea: { position: 'absolute', inset: 0, cursor: 'auto' },
});
