import type { ImageStyle, StyleProp } from 'react-native';

/** A picture from the server: PNG, JPEG, WebP, GIF or SVG. Without an address, only its box is drawn. */
export interface RemoteImageProps {
  uri: string | null | undefined;
  style?: StyleProp<ImageStyle>;
  contentFit?: 'cover' | 'contain';
  /** Without one, screen readers skip the picture. */
  label?: string;
  onLoad?: () => void;
  onError?: () => void;
}
