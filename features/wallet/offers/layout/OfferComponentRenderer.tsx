import type { ComponentType } from 'react';
import type { OfferFieldName } from '@/constants/offerLayouts';
import {
  OfferCoins,
  OfferCTA,
  OfferImage,
  OfferPrice,
  OfferSubtitle,
  OfferTitle,
  type FieldProps,
} from './fields';
import { useOfferLayout } from './heldLayouts';
import { OfferCountdownTimer } from './OfferCountdownTimer';

const FIELDS: Record<OfferFieldName, ComponentType<FieldProps>> = {
  timer: OfferCountdownTimer,
  title: OfferTitle,
  subtitle: OfferSubtitle,
  original_coins: OfferCoins,
  offer_image: OfferImage,
  price: OfferPrice,
  cta: OfferCTA,
};

/** Draws the fields, all or the named ones, in the layout's order. For a button that works, draw `OfferCTA` itself. */
export function OfferComponentRenderer({ offer, fields }: FieldProps & { fields?: OfferFieldName[] }) {
  const { components } = useOfferLayout(offer.render_type);
  return components
    .filter(({ visible, field_name }) => visible && (!fields || fields.includes(field_name)))
    .sort((a, b) => a.order - b.order)
    .map(({ field_name }, index) => {
      const Field = FIELDS[field_name];
      return <Field key={index} offer={offer} />;
    });
}
