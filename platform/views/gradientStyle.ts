import type { ViewStyle } from 'react-native';

/** Paints a view's background with CSS gradients; the first one lies on top. */
export const gradientStyle = (...gradients: string[]) =>
  // From the border's edge: under a translucent border the gradient would begin again.
  ({ backgroundImage: gradients.join(', '), backgroundOrigin: 'border-box' }) as ViewStyle;
