import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

/** A PDF document by its address on the web. */
export interface PdfProps {
  uri: string;
  /** Stands in the middle until the document has come. */
  spinner?: ReactNode;
  /** It can't be loaded, or is no PDF. */
  onError?: () => void;
  style?: StyleProp<ViewStyle>;
}
