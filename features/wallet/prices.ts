import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { OfferCurrencyType } from '@/constants/enums';
import { Strings } from '@/constants/strings';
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

/** For those who can't see that a price is struck through: two in a row would both be to pay. */
export const oldPriceInWords = (price: string) => `usually ${price}`;

export const givesExtraCoins = ({ offer }: RechargePackage) =>
  offer?.currency_type === OfferCurrencyType.MINUTES;

export function discountInWords(item: RechargePackage): string | undefined {
  const discount = item.offer?.discount_string;
  return discount && givesExtraCoins(item) ? `${discount} ${Strings.COINS}` : discount;
}

/** All that a package's card shows. Some are sold by time alone. */
export const packageInWords = (
  item: RechargePackage,
  { price, oldPrice, duration }: Partial<Record<'price' | 'oldPrice' | 'duration', string>>,
) =>
  [
    item.coins && inWords(item.coins, 'coin'),
    duration,
    price,
    oldPrice && oldPriceInWords(oldPrice),
    discountInWords(item),
    item.tag?.title,
  ]
    .filter(Boolean)
    .join(', ');

/** What the events of a package's buttons say of its terms. */
export const termsForAnalytics = (item: RechargePackage | undefined) => ({
  [A.CURRENCY]: item?.currency,
  [A.OFFER_ID]: item?.offer?.id,
  [A.OFFER_CODE]: item?.offer?.code,
  [A.OFFER_FINAL_AMOUNT]: item?.offer?.final_amount,
});
