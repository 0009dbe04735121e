import type { ReactNode, Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/** A browser keeps the focused field clear of its keyboard by itself. */
export const FormScrollView = (props: ScrollViewProps & { ref?: Ref<ScrollView> }): ReactNode => (
  <ScrollView {...props} />
);
