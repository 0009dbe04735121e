import { fontStyles } from '@/constants/fontStyles';
import { OFFER_RENDER_TYPES, type OfferFieldName, type OfferLayout } from '@/constants/offerLayouts';
import type { Offer } from '../offer';
import { useOfferLayout } from './heldLayouts';

const { MODAL, BOTTOM_SHEET, WALLET_BANNER, STICKY_BOTTOM_BANNER } = OFFER_RENDER_TYPES;

const large = {
  title: fontStyles.headline1,
  subtitle: fontStyles.label2,
  price: fontStyles.label2,
  original_coins: { ...fontStyles.headline1, fontFamily: 'ClashDisplay-Medium' },
  countdownTime: fontStyles.label2P,
  countdownLabel: fontStyles.label3P,
};
const small = {
  title: fontStyles.label1P,
  subtitle: fontStyles.label3,
  price: fontStyles.label3,
  original_coins: { ...fontStyles.label3, fontFamily: 'Poppins_400Regular' },
  countdownTime: fontStyles.label4P,
  countdownLabel: fontStyles.label4,
};

export const OFFER_LAYOUT_FIELDS_TYPOGRAPHY = {
  [MODAL]: large,
  [BOTTOM_SHEET]: large,
  [WALLET_BANNER]: small,
  [STICKY_BOTTOM_BANNER]: small,
};

export interface FieldProps {
  offer: Offer;
}

export const isSticky = (offer: Offer) => offer.render_type === STICKY_BOTTOM_BANNER;
export const isBanner = (offer: Offer) => isSticky(offer) || offer.render_type === WALLET_BANNER;

type FieldConfig = Pick<OfferLayout['components'][number], 'visible' | 'style'>;

const UNLISTED: FieldConfig = { visible: false, style: {} };

const getFieldConfig = (name: OfferFieldName, { components }: OfferLayout): FieldConfig =>
  components.find(({ field_name }) => field_name === name) ?? UNLISTED;

/** The layout's entry for one of an offer's fields, and the text styles of its place. */
export function useFieldConfig(name: OfferFieldName, offer: Offer) {
  const { visible, style } = getFieldConfig(name, useOfferLayout(offer.render_type));
  return { visible, style, typography: OFFER_LAYOUT_FIELDS_TYPOGRAPHY[offer.render_type] };
}
