import { typography } from '@/constants/typography';
import { ThemedButton, type FilledButtonProps } from '@/ui/ThemedButton';

/** As large as the intro's button, which stood at its place. */
export const LoginButton = (props: FilledButtonProps) => (
  <ThemedButton labelStyle={typography.label1P} {...props} />
);
