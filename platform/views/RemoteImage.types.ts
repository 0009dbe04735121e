import type { ReactNode } from 'react';
import type { ImageStyle, StyleProp } from 'react-native';

/** A picture from the server: PNG, JPEG, WebP, GIF or SVG. */
export interface RemoteImageProps {
  uri: string | null | undefined;
  style?: StyleProp<ImageStyle>;
  contentFit?: 'cover' | 'contain';
  /** Without one, screen readers skip the picture. */
  label?: string;
  /** Stands in the middle of the box while there is no address, or nothing to be had from it. */
  standIn?: ReactNode;
  onLoad?: () => void;
  onError?: () => void;
}
