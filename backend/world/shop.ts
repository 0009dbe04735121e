import { minutesFromNow } from './hosts';

const image = '/pictures/coins.svg';
const OFFER_MINUTES = 30;

export const rechargePackages = {
  audio: { id: 1, coins: 100, amount: 99, currency: 'INR', image },
  video: { id: 2, coins: 300, amount: 279, currency: 'INR', image },
  chat: { id: 3, coins: 50, amount: 49, currency: 'INR', image },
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
