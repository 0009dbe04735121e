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
  const isDisabled = !isEnabled || isUpdating;
  return (
    <Pressable
      role="button"
      aria-label={buttonText}
      aria-busy={isUpdating}
      disabled={isDisabled}
      style={({ pressed }) => [
        styles.ctaButton,
        isDisabled ? styles.ctaButtonDisabled : pressed && { opacity: 0.8 },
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
