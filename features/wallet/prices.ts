import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { OfferCurrencyType } from '@/constants/enums';
import type { RechargePackage } from '@/core/models/wallet';
import { getCurrencySymbol } from '@/core/utils/text';

/** What is to pay, and the old price to strike through. An offer that is counted in coins has no old price. */
export function pricesOf({ amount, currency, offer }: RechargePackage) {
  const written = (sum: number | null | undefined) =>
    sum == null ? undefined : getCurrencySymbol(currency) + sum;
  const isPriceCut = offer?.currency_type === OfferCurrencyType.AMOUNT;
  return {
    price: written(offer ? offer.final_amount : amount),
    oldPrice: isPriceCut ? written(offer.original_amount) : undefined,
  };
}

/** For those who can't see the icon beside a number, or that "10/min" is a price. */
export const inWords = (amount: number | string, currency: 'coin' | 'diamond') =>
  `${amount} ${currency}${Number(amount) === 1 ? '' : 's'}`;

export const givesExtraCoins = ({ offer }: RechargePackage) =>
  offer?.currency_type === OfferCurrencyType.MINUTES;

/** What the events of a package's buttons say of its terms. */
export const termsForAnalytics = (item: RechargePackage | undefined) => ({
  [A.CURRENCY]: item?.currency,
  [A.OFFER_ID]: item?.offer?.id,
  [A.OFFER_CODE]: item?.offer?.code,
  [A.OFFER_FINAL_AMOUNT]: item?.offer?.final_amount,
});
