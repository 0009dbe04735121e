import { ActivityIndicator, Pressable, Text } from 'react-native';
import { useLanguageTheme } from '../theme';

interface CTAButtonProps {
  isEnabled: boolean;
  isUpdating?: boolean;
  buttonText: string;
  onPress: () => unknown;
}

export function CTAButton({ isEnabled, isUpdating = false, buttonText, onPress }: CTAButtonProps) {
  const { styles, colors } = useLanguageTheme().theme;
  // While saving it keeps its colour: the spinner is made for that, and would vanish on the dimmed one.
  const isDimmed = !isEnabled && !isUpdating;
  return (
    <Pressable
      role="button"
      aria-label={buttonText}
      aria-busy={isUpdating}
      disabled={!isEnabled || isUpdating}
      style={({ pressed }) => [
        styles.ctaButton,
        isDimmed ? styles.ctaButtonDisabled : pressed && { opacity: 0.8 },
      ]}
      onPress={() => onPress()}
    >
      {isUpdating ? (
        <ActivityIndicator size="small" color={colors.text.button} />
      ) : (
        <Text style={isEnabled ? styles.buttonText : styles.buttonTextDisabled}>{buttonText}</Text>
      )}
    </Pressable>
  );
}
