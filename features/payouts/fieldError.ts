import { colors } from '@/constants/colors';
import type { InputHelperText } from '@/ui/TavunTextInput';

/** Stands in red under a field whose text won't do. */
export const fieldError = (message: string, red: string = colors.error.light400): InputHelperText => ({
  message,
  type: 'error',
  outlineColor: red,
  activeOutlineColor: red,
});
