import type { RechargePackage } from '@/core/models/wallet';
import { minutesFromNow } from './times';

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

/** The offer as version 1 has it: inside its package. */
export const discountPackage = () => ({
  ...rechargePackages.audio,
  offer: {
    ...priceCut(1, 99, 49),
    additional_coins: 20,
    code: 'HELLO50',
    discount_string: '50% off',
    expiration: minutesFromNow(OFFER_MINUTES),
    banner: {
      title: 'Flat 50% off',
      subtitle: 'A little gift for you',
      image: '/pictures/offer/gift.svg',
      animation: '/pictures/offer/gift.json',
      description: 'Get 120 coins for the price of 50.',
    },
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
export const catalogue: (RechargePackage & { amount: number })[] = [
  rechargePackages.chat,
  rechargePackages.audio,
  { ...rechargePackages.video, tag: { title: 'Popular' } },
  { ...coinPackage(4, 600, 549, 4), offer: priceCut(901, 549, 494) },
  { ...coinPackage(5, 1200, 999, 5), offer: bonus(902, 999, 100) },
  { ...coinPackage(6, 2500, 1999, 6), tag: { title: 'Best value' }, offer: priceCut(903, 1999, 1599) },
];
