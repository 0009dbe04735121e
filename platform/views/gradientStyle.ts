import type { ViewStyle } from 'react-native';

/** Paints a view's background with CSS gradients; the first one lies on top. */
export const gradientStyle = (...gradients: string[]) =>
  ({ backgroundImage: gradients.join(', ') }) as ViewStyle;
