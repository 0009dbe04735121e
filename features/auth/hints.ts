import { colors } from '@/constants/colors';
import { Strings } from '@/constants/strings';
import type { InputHelperText } from '@/ui/TavunTextInput';

const { base, error, grey, whiteOpacity } = colors;

/** The line under a field, and the colours of the field's outline. */
export type Hint = Required<InputHelperText>;

export const infoHint = (message = '', outlineColor: string = whiteOpacity.transparent): Hint => ({
  message,
  type: Strings.INFO,
  outlineColor,
  activeOutlineColor: base.white,
  bottomTextColor: grey.placeholder,
});

export const errorHint = (message: string): Hint => ({
  message,
  type: Strings.ERROR,
  outlineColor: error.light400,
  activeOutlineColor: error.light400,
  bottomTextColor: error.light400,
});
