import { View, type ViewProps } from 'react-native';
import type { OfferGradient } from '@/constants/offerLayouts';
import { gradientStyle } from '@/platform/views/gradientStyle';
import type { Offer } from '../offer';
import { useOfferLayout } from './heldLayouts';

/** The ground of a modal or a sheet. The layout's style wins over the given one. */
export function OfferGradientBox({ offer, style, ...props }: ViewProps & { offer: Offer }) {
  const { gradient } = useOfferLayout(offer.render_type);
  const css = gradient && gradientCss(gradient);
  return <View {...props} style={[style, css ? gradientStyle(css) : null, gradient?.style]} />;
}

/** The CSS for a layout's gradient. Exact along either axis; a slanted one is computed as if its box were square. */
export function gradientCss({ colors, start, end }: Omit<OfferGradient, 'style'>): string | undefined {
  if (colors.length === 0) return undefined;
  const angle = Math.atan2(end.x - start.x, start.y - end.y);
  const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
  const share = ({ x, y }: typeof start) =>
    0.5 + ((x - 0.5) * sin - (y - 0.5) * cos) / (Math.abs(sin) + Math.abs(cos));
  const [from, to] = [share(start), share(end)];
  const stops = (colors.length > 1 ? colors : [...colors, ...colors]).map(
    (color, index, all) => `${color} ${Math.round(100 * (from + ((to - from) * index) / (all.length - 1)))}%`,
  );
  return `linear-gradient(${Math.round((angle * 180) / Math.PI)}deg, ${stops.join(', ')})`;
}
