import { fontStyles } from './fontStyles';
import { theme } from './theme';

export const OFFER_RENDER_TYPES = {
  MODAL: 'modal',
  BOTTOM_SHEET: 'bottom_sheet',
  WALLET_BANNER: 'wallet_banner',
  STICKY_BOTTOM_BANNER: 'sticky_bottom_banner',
} as const;

type Style = Record<string, unknown>;

export interface OfferLayout {
  gradient?: {
    colors: string[];
    start: { x: number; y: number };
    end: { x: number; y: number };
    style: Style;
  };
  components: { field_name: string; order: number; visible: boolean; style: Style }[];
}

const { white, black } = theme.colors.base;
const { body: softWhite, placeholderText: faintWhite, borders } = theme.colors.whiteOpacity;

const field = (order: number, field_name: string, style: Style) => ({
  field_name,
  order,
  visible: true,
  style,
});
const timer = (timeIconSize: number, timerContainerStyle: Style) => ({ timeIconSize, timerContainerStyle });
const coins = (coinsColor: string) => ({ coinsColor, additionalCoinsColor: '#FFC800' });
const price = (discountedPriceColor: string) => ({ originalPriceColor: faintWhite, discountedPriceColor });
const gradient = (endY: number, style: Style) => ({
  colors: ['#F87735', 'rgba(99, 40, 0, 0.33)'],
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
export const OfferLayoutConfigurations: Record<string, OfferLayout> = {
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
