import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import { ThemedButton, type FilledButtonProps } from '@/ui/ThemedButton';

/** As large as the intro's button, which stood at its place, and readable while it is grey. */
export function LoginButton(props: FilledButtonProps) {
  const labelColor = props.disabled ? colors.whiteOpacity.white60 : undefined;
  return <ThemedButton labelStyle={typography.label1P} labelColor={labelColor} {...props} />;
}
