import { fontStyles } from './fontStyles';
import { theme } from './theme';

export const OFFER_RENDER_TYPES = {
  MODAL: 'modal',
  BOTTOM_SHEET: 'bottom_sheet',
  WALLET_BANNER: 'wallet_banner',
  STICKY_BOTTOM_BANNER: 'sticky_bottom_banner',
} as const;

export type OfferRenderType = (typeof OFFER_RENDER_TYPES)[keyof typeof OFFER_RENDER_TYPES];

export const OFFER_LAYOUT_FIELD_NAMES = {
  TIMER: 'timer',
  TITLE: 'title',
  SUBTITLE: 'subtitle',
  COINS: 'original_coins',
  OFFER_IMAGE: 'offer_image',
  PRICE: 'price',
  CTA: 'cta',
} as const;

export type OfferFieldName = (typeof OFFER_LAYOUT_FIELD_NAMES)[keyof typeof OFFER_LAYOUT_FIELD_NAMES];

type Style = Record<string, unknown>;

/** Texts and the picture take it whole, as their style; the other fields read their own keys. */
export interface OfferFieldStyle extends Style {
  timeIconSize?: number;
  timerContainerStyle?: Style;
  coinsColor?: string;
  additionalCoinsColor?: string;
  originalPriceColor?: string;
  discountedPriceColor?: string;
  marginTop?: number | `${number}%`;
}

export interface OfferGradient {
  colors: readonly string[];
  /** In fractions of the box. */
  start: { x: number; y: number };
  end: { x: number; y: number };
  style: Style;
}

export interface OfferLayout {
  gradient?: OfferGradient;
  components: { field_name: OfferFieldName; order: number; visible: boolean; style: OfferFieldStyle }[];
}

export type OfferLayouts = Partial<Record<OfferRenderType, OfferLayout>>;

const { white, black } = theme.colors.base;
const { body: softWhite, placeholderText: faintWhite, borders } = theme.colors.whiteOpacity;

export const OFFER_LAYOUT_DEFAULT_COLORS = {
  COINS: white,
  ADDITIONAL_COINS: '#FFC800',
  ORIGINAL_PRICE: faintWhite,
  DISCOUNTED_PRICE: white,
  TITLE: white,
  SUBTITLE: softWhite,
  GRADIENT: ['#F87735', 'rgba(99, 40, 0, 0.33)'],
} as const;
const { ADDITIONAL_COINS, GRADIENT } = OFFER_LAYOUT_DEFAULT_COLORS;

const field = (order: number, field_name: OfferFieldName, style: OfferFieldStyle) => ({
  field_name,
  order,
  visible: true,
  style,
});
const timer = (timeIconSize: number, timerContainerStyle: Style) => ({ timeIconSize, timerContainerStyle });
const coins = (coinsColor: string) => ({ coinsColor, additionalCoinsColor: ADDITIONAL_COINS });
const price = (discountedPriceColor: string) => ({ originalPriceColor: faintWhite, discountedPriceColor });
const gradient = (endY: number, style: Style) => ({
  colors: GRADIENT,
  start: { x: 0.5, y: 0 },
  end: { x: 0.5, y: endY },
  style: { alignItems: 'center', ...style },
});

const title = { textAlign: 'center', color: white, marginVertical: 2 };
const bannerTitle = { fontFamily: 'ClashDisplay-Semibold', color: white };
const row = { flexDirection: 'row', justifyContent: 'center', backgroundColor: white };
const pill = {
  ...row,
  alignItems: 'center',
  borderRadius: 90,
  paddingHorizontal: 12,
  shadowColor: black,
  shadowOffset: { width: 0, height: 4 },
  shadowOpacity: 0.2,
  shadowRadius: 8,
  elevation: 15,
};
/** For a timer whose layout gives it no pill. */
export const DEFAULT_TIMER_PILL: Style = { ...pill, minWidth: 150 };
const raisedPill = { ...pill, position: 'absolute', top: -14 };
const tab = {
  ...row,
  alignSelf: 'flex-start',
  height: 24,
  minWidth: 114,
  paddingHorizontal: 8,
  paddingBottom: 4,
  marginLeft: 16,
  marginBottom: -2,
  borderTopWidth: 1,
  borderTopColor: borders,
  borderTopLeftRadius: 8,
  borderTopRightRadius: 8,
};

/** How offers are laid out until the server sends layouts of its own. */
export const OfferLayoutConfigurations: Record<OfferRenderType, OfferLayout> = {
  [OFFER_RENDER_TYPES.MODAL]: {
    gradient: gradient(0.8, { borderRadius: 26 }),
    components: [
      field(1, 'timer', timer(16, raisedPill)),
      field(2, 'subtitle', { paddingTop: 48, color: softWhite }),
      field(3, 'title', title),
      field(4, 'offer_image', { width: 200, height: 128, marginTop: 12 }),
      field(5, 'original_coins', coins(white)),
      field(6, 'price', price(white)),
      field(7, 'cta', { marginTop: 56 }),
    ],
  },
  [OFFER_RENDER_TYPES.BOTTOM_SHEET]: {
    gradient: gradient(0.5, { borderRadius: 20, paddingTop: 48 }),
    components: [
      field(1, 'subtitle', { color: softWhite }),
      field(2, 'title', title),
      field(3, 'timer', timer(16, { ...pill, marginTop: 24, marginBottom: 8 })),
      field(4, 'offer_image', { width: 200, height: 128 }),
      field(5, 'original_coins', coins(white)),
      field(6, 'price', price(white)),
      field(7, 'cta', { marginTop: 20 }),
    ],
  },
  [OFFER_RENDER_TYPES.WALLET_BANNER]: {
    components: [
      field(
        1,
        'timer',
        timer(12, { ...raisedPill, left: 20, zIndex: 1, minWidth: 146, alignItems: 'flex-start' }),
      ),
      field(2, 'title', { ...fontStyles.label2, ...bannerTitle }),
      field(5, 'offer_image', { width: 48, height: 48, alignSelf: 'center' }),
      field(5, 'original_coins', coins(softWhite)),
      field(6, 'price', price(softWhite)),
    ],
  },
  [OFFER_RENDER_TYPES.STICKY_BOTTOM_BANNER]: {
    components: [
      field(1, 'timer', timer(12, tab)),
      field(2, 'title', { ...fontStyles.label1P, ...bannerTitle }),
      field(3, 'original_coins', coins(softWhite)),
      field(4, 'offer_image', { width: 48, height: 48 }),
      field(6, 'price', price(softWhite)),
    ],
  },
};
