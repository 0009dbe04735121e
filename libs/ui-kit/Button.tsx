import {
  ActivityIndicator,
  Pressable,
  StyleSheet,
  Text,
  type PressableProps,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

const ACCENT = '#6750A4';

export interface ButtonProps extends Omit<PressableProps, 'children' | 'disabled'> {
  mode?: 'contained' | 'outlined' | 'text';
  title?: string;
  loading?: boolean;
  disabled?: boolean;
  labelStyle?: StyleProp<TextStyle>;
  labelColor?: string;
  buttonHeight?: number;
  backgroundColor?: string;
  /** Applied last: its fill and height win over `backgroundColor` and `buttonHeight`. */
  buttonStyle?: StyleProp<ViewStyle>;
  theme?: { colors: { base: { white: string }; whiteOpacity: { bordersAndButtons: string } } };
  typography?: { label1P?: TextStyle };
}

export function Button({
  mode = 'contained',
  title,
  loading = false,
  disabled = false,
  typography,
  labelStyle = typography?.label1P,
  labelColor,
  buttonHeight = 48,
  backgroundColor,
  buttonStyle,
  theme,
  ...pressableProps
}: ButtonProps) {
  const themedFill = disabled ? theme?.colors.whiteOpacity.bordersAndButtons : theme?.colors.base.white;
  const fill = backgroundColor ?? themedFill;
  const modeColor = mode === 'contained' && !fill ? '#FFFFFF' : ACCENT;
  const color = labelColor ?? StyleSheet.flatten(labelStyle)?.color ?? modeColor;

  return (
    <Pressable
      role="button"
      aria-label={title}
      aria-busy={loading}
      disabled={disabled || loading}
      style={({ pressed }) => [
        styles.button,
        modeStyles[mode],
        pressed && styles.pressed,
        fill ? { backgroundColor: fill } : null,
        { height: buttonHeight },
        buttonStyle,
      ]}
      {...pressableProps}
    >
      {loading ? (
        <ActivityIndicator color={color} />
      ) : (
        <Text numberOfLines={1} style={[labelStyle, styles.label, { color }, disabled && styles.faded]}>
          {title}
        </Text>
      )}
    </Pressable>
  );
}

const modeStyles = StyleSheet.create({
  contained: { backgroundColor: ACCENT },
  outlined: { borderWidth: 1, borderColor: '#79747E' },
  text: {},
});

const styles = StyleSheet.create({
  button: { minWidth: 64, justifyContent: 'center', paddingHorizontal: 24, borderRadius: 20 },
  pressed: { opacity: 0.8 },
  label: { textAlign: 'center', fontFamily: 'Poppins_600SemiBold' },
  faded: { opacity: 0.5 },
});
