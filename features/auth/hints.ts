import { Strings } from '@/constants/strings';
import { theme } from '@/constants/theme';
import type { InputHelperText } from '@/ui/TavunTextInput';

const { base, error, whiteOpacity } = theme.colors;

/** The line under a field, and the colours of the field's outline. */
export type Hint = Required<Omit<InputHelperText, 'bottomTextColor'>>;

export const infoHint = (message = '', outlineColor: string = whiteOpacity.transparent): Hint => ({
  message,
  type: Strings.INFO,
  outlineColor,
  activeOutlineColor: base.white,
});

export const errorHint = (message: string): Hint => ({
  message,
  type: Strings.ERROR,
  outlineColor: error.light400,
  activeOutlineColor: error.light400,
});
