import { View, type ViewProps } from 'react-native';
import { gradientStyle } from '@/platform/views/gradientStyle';
import type { Offer } from '../offer';
import { gradientCss } from './gradient';
import { useOfferLayout } from './heldLayouts';

/** The ground of a modal or a sheet. The layout's style wins over the given one. */
export function OfferGradientBox({ offer, style, ...props }: ViewProps & { offer: Offer }) {
  const { gradient } = useOfferLayout(offer.render_type);
  const css = gradient && gradientCss(gradient);
  return <View {...props} style={[style, css ? gradientStyle(css) : null, gradient?.style]} />;
}
