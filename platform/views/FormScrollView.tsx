import type { ReactNode } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/** A browser keeps the focused field clear of its keyboard by itself. */
export const FormScrollView = (props: ScrollViewProps): ReactNode => <ScrollView {...props} />;
