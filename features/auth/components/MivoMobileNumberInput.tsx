import { Strings } from '@/constants/strings';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';
import { TavunTextInput, type TavunTextInputProps } from '@/ui/TavunTextInput';
import { formatPhoneNumber } from '../fieldRules';
import type { Hint } from '../hints';

const MAX_LENGTH = 10;

interface MivoMobileNumberInputProps extends TavunTextInputProps {
  value: string;
  helperText: Hint;
  onChangeText: (mobile: string) => void;
}

export function MivoMobileNumberInput({
  value,
  helperText,
  onChangeText,
  ...rest
}: MivoMobileNumberInputProps) {
  const bottomTextColor =
    helperText.type === Strings.ERROR ? helperText.outlineColor : theme.colors.grey.placeholder;
  return (
    <TavunTextInput
      label="Mobile Number"
      value={formatPhoneNumber(value)}
      helperText={{ ...helperText, bottomTextColor }}
      typographyStyle={typography.label1}
      inputMode="tel"
      enterKeyHint="done"
      autoComplete="tel-national"
      blurOnSubmit={false}
      // Not by `maxLength`: that would cut a pasted "98765 43210" before its blank is gone.
      onChangeText={(text) => onChangeText(formatPhoneNumber(text).slice(0, MAX_LENGTH))}
      {...rest}
    />
  );
}
