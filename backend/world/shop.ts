import type { PackageOffer, RechargePackage } from '@/core/models/wallet';
import { minutesFromNow } from './hosts';

const image = '/pictures/coins.svg';
const OFFER_MINUTES = 30;

/** The picture grows with the package. */
const coinPackage = (id: number, coins: number, amount: number, size: number) => ({
  id,
  coins,
  amount,
  currency: 'INR',
  image: `/pictures/package/coins-${size}.svg`,
});

/** What a customer is offered whose coins don't reach for a session of this kind. */
export const rechargePackages = {
  audio: coinPackage(1, 100, 99, 2),
  video: coinPackage(2, 300, 279, 3),
  chat: coinPackage(3, 50, 49, 1),
};

const discount = { original_amount: 99, final_amount: 49, additional_coins: 20, currency_type: 0 };
const wording = { title: 'Flat 50% off', subtitle: 'A little gift for you' };

/** The offer as version 1 has it: inside its package. */
export const discountPackage = () => ({
  ...rechargePackages.audio,
  offer: {
    ...discount,
    id: 1,
    code: 'HELLO50',
    discount_string: '50% off',
    expiration: minutesFromNow(OFFER_MINUTES),
    banner: { ...wording, image, description: 'Get 120 coins for the price of 50.' },
  },
});

const priceCut = (id: number, original_amount: number, final_amount: number) => {
  const percent = Math.round(100 * (1 - final_amount / original_amount));
  const terms = { original_amount, final_amount, additional_coins: 0, currency_type: 0 };
  return { id, code: `SAVE${percent}`, ...terms, discount_string: `${percent}% off` };
};

const bonus = (id: number, amount: number, additional_coins: number) => {
  const terms = { original_amount: amount, final_amount: amount, additional_coins, currency_type: 1 };
  return { id, code: `EXTRA${additional_coins}`, ...terms, discount_string: `Extra ${additional_coins}` };
};

/** The wallet's packages, in its order. The ids of their own offers start at 901. */
export const catalogue: RechargePackage[] = [
  rechargePackages.chat,
  rechargePackages.audio,
  { ...rechargePackages.video, tag: { title: 'Popular' } },
  { ...coinPackage(4, 600, 549, 4), offer: priceCut(901, 549, 494) },
  { ...coinPackage(5, 1200, 999, 5), offer: bonus(902, 999, 100) },
  { ...coinPackage(6, 2500, 1999, 6), tag: { title: 'Best value' }, offer: priceCut(903, 1999, 1599) },
];

/** What is charged, and how many coins are credited. Nothing for an unknown package, or an offer that isn't for it. */
export function findPurchase(packageId: unknown, offerId?: unknown) {
  const bought = catalogue.find(({ id }) => id === packageId);
  if (!bought) return undefined;
  const { amount, currency, coins } = bought;
  if (offerId == null) return { amount, currency, coins };
  const terms = offersFor(bought).find((candidate) => candidate?.id === offerId);
  if (!terms) return undefined;
  return { amount: terms.final_amount ?? amount, currency, coins: coins + (terms.additional_coins ?? 0) };
}

const offersFor = ({ id, offer: own }: RechargePackage): (PackageOffer | null | undefined)[] => [
  own,
  ...(id === rechargePackages.audio.id
    ? [discountPackage().offer, offer(2, 'sticky_bottom_banner', false)]
    : []),
];

/** The offer as version 2 has it: one record for each placement. */
export const offer = (id: number, render_type: string, viewed: boolean) => ({
  ...discount,
  ...wording,
  id,
  render_type,
  viewed,
  image,
  priority: 1,
  original_coins: rechargePackages.audio.coins,
  package: { id: rechargePackages.audio.id, currency: 'INR' },
  cta: { title: 'Add coins' },
  timer: { enabled: true },
  expiration: minutesFromNow(OFFER_MINUTES),
  valid_for: OFFER_MINUTES * 60,
  cohorts: [],
  user_cohorts: [],
});
