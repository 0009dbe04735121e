import { createContext, use, type ComponentType, type PropsWithChildren, type Ref } from 'react';
import type { ImageStyle, ScrollView, ScrollViewProps, StyleProp, ViewStyle } from 'react-native';

/** Name and weight of each icon that a library draws. */
export type PartIcon = 'CaretLeft bold' | 'X regular';

/**
 * What the libraries draw with but don't bring along, since it differs between phones and browsers. The app hands it
 * in once, above each library's view (ui/parts.tsx).
 */
export interface Parts {
  Icon: ComponentType<{ icon: PartIcon; size?: number; color?: string }>;
  /** A box whose ground runs from the first colour to the second. */
  Gradient: ComponentType<
    PropsWithChildren<{
      colors: readonly [string, string];
      towards: 'right' | 'bottom';
      style?: StyleProp<ViewStyle>;
    }>
  >;
  /** A picture by its address; SVG too. */
  Image: ComponentType<{
    uri: string | null | undefined;
    contentFit?: 'cover' | 'contain';
    style?: StyleProp<ImageStyle>;
    label?: string;
    onLoad?: () => void;
    onError?: () => void;
  }>;
  /** A Lottie animation, by its address or content. */
  Animation: ComponentType<{ source: string | object; loop?: boolean; style?: StyleProp<ViewStyle> }>;
  /** Keeps the focused field clear of the keyboard. */
  FormScrollView: ComponentType<ScrollViewProps & { ref?: Ref<ScrollView> }>;
}

const PartsContext = createContext<Parts | null>(null);

export function PartsProvider({ parts, children }: PropsWithChildren<{ parts: Parts }>) {
  return <PartsContext value={parts}>{children}</PartsContext>;
}

export function useParts(): Parts {
  const parts = use(PartsContext);
  if (!parts) throw new Error('A library view needs a PartsProvider above it');
  return parts;
}
