import type { ReactNode } from 'react';
import type { ScrollViewProps } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';

/** Keeps the focused field, and what stands right under it, clear of the keyboard. Taps reach controls meanwhile. */
export const FormScrollView = (props: ScrollViewProps): ReactNode => (
  <KeyboardAwareScrollView
    bottomOffset={150}
    extraKeyboardSpace={8}
    keyboardShouldPersistTaps="handled"
    {...props}
  />
);
