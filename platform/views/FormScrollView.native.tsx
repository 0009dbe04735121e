import type { ReactNode, Ref } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';
import { KeyboardAwareScrollView, type KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';
import { WithKeyboardKit } from './KeyboardKit.native';

/** Keeps the focused field, and what stands right under it, clear of the keyboard. Taps reach controls meanwhile. */
export const FormScrollView = ({ ref, ...props }: ScrollViewProps & { ref?: Ref<ScrollView> }): ReactNode => (
  <WithKeyboardKit>
    <KeyboardAwareScrollView
      ref={ref as Ref<KeyboardAwareScrollViewRef>}
      bottomOffset={150}
      extraKeyboardSpace={8}
      keyboardShouldPersistTaps="handled"
      {...props}
    />
  </WithKeyboardKit>
);
