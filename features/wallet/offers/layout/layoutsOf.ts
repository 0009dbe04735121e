import {
  OFFER_LAYOUT_FIELD_NAMES,
  OFFER_RENDER_TYPES,
  type OfferGradient,
  type OfferLayout,
  type OfferLayouts,
} from '@/constants/offerLayouts';
import { listOf, numberOf } from '@/core/utils/values';
import { isColor, styleOf } from './styleOf';

const FIELD_NAMES = Object.values(OFFER_LAYOUT_FIELD_NAMES);

const pointOf = (sent: OfferGradient['start'] | undefined, y: number) => ({
  x: numberOf(sent?.x) ?? 0.5,
  y: numberOf(sent?.y) ?? y,
});

const gradientOf = (sent: OfferGradient): OfferGradient => ({
  colors: listOf(sent.colors).filter(isColor),
  start: pointOf(sent.start, 0),
  end: pointOf(sent.end, 1),
  style: styleOf(sent.style),
});

const layoutOf = ({ gradient, components }: OfferLayout): OfferLayout => ({
  gradient: gradient ? gradientOf(gradient) : undefined,
  components: listOf(components)
    .filter(({ field_name }) => FIELD_NAMES.includes(field_name))
    .map(({ field_name, order, visible, style }) => ({
      field_name,
      order: numberOf(order) ?? 0,
      visible: visible === true,
      style: styleOf(style),
    })),
});

/** Reads the server's layouts. One without a list of components counts as not sent. */
export function layoutsOf(sent: unknown): OfferLayouts {
  const layouts: OfferLayouts = {};
  for (const renderType of Object.values(OFFER_RENDER_TYPES)) {
    const layout = (sent as OfferLayouts)[renderType];
    if (Array.isArray(layout?.components)) layouts[renderType] = layoutOf(layout);
  }
  return layouts;
}
