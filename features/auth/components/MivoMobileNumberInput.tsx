import { typography } from '@/constants/typography';
import { TavunTextInput, type TavunTextInputProps } from '@/ui/TavunTextInput';
import { formatPhoneNumber } from '../fieldRules';

const MAX_LENGTH = 10;

interface MivoMobileNumberInputProps extends TavunTextInputProps {
  value: string;
  onChangeText: (mobile: string) => void;
}

export const MivoMobileNumberInput = ({ value, onChangeText, ...rest }: MivoMobileNumberInputProps) => (
  <TavunTextInput
    label="Mobile Number"
    value={formatPhoneNumber(value)}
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
