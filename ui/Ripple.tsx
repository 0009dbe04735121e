import type { ReactNode } from 'react';
import {
  Platform,
  Pressable,
  StyleSheet,
  View,
  type PressableProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { colors } from '@/constants/colors';

export interface RippleProps extends Omit<PressableProps, 'children' | 'style'> {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** A translucent colour, laid over the control while it is pressed. */
  rippleColor?: string;
}

/** A button of any shape that answers the finger: with Android's ripple there, with a wash of colour elsewhere. */
export function Ripple({
  children,
  style,
  rippleColor = colors.whiteOpacity.white20,
  disabled,
  onPress,
  ...rest
}: RippleProps) {
  return (
    <Pressable
      role="button"
      android_ripple={{ color: rippleColor, foreground: true }}
      style={[styles.clipped, style]}
      disabled={disabled}
      onPress={disabled ? undefined : onPress} // a finger that is lifted also presses what was disabled under it
      {...rest}
    >
      {({ pressed }) => (
        <>
          {children}
          {pressed && Platform.OS !== 'android' && (
            <View style={[styles.wash, { backgroundColor: rippleColor }]} />
          )}
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  wash: { position: 'absolute', inset: 0, pointerEvents: 'none' },
});
