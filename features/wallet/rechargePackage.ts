import type { PackageOffer, RechargePackage } from '@/core/models/wallet';
import { numberOf, textOf, wordsOf } from '@/core/utils/values';

/** What the checkout is given. A `RechargePackage` serves as it is. */
export interface SelectedPackage extends Pick<RechargePackage, 'id' | 'coins' | 'amount' | 'currency'> {
  offer?: Pick<PackageOffer, 'id' | 'expiration'> | null;
  /** Where in its list it was tapped. */
  index?: number;
}

const isId = (value: unknown) => textOf(value) !== null;

const toOffer = ({ banner, ...sent }: PackageOffer): PackageOffer => ({
  id: sent.id,
  code: wordsOf(sent.code),
  original_amount: numberOf(sent.original_amount),
  final_amount: numberOf(sent.final_amount),
  additional_coins: numberOf(sent.additional_coins),
  currency_type: numberOf(sent.currency_type),
  discount_string: wordsOf(sent.discount_string),
  expiration: wordsOf(sent.expiration),
  banner: {
    title: wordsOf(banner?.title),
    subtitle: wordsOf(banner?.subtitle),
    animation: wordsOf(banner?.animation),
    image: wordsOf(banner?.image),
    description: wordsOf(banner?.description),
  },
});

/**
 * Reads a coin package from the server. One without an id can't be bought, and is dropped. So is an offer without one: the
 * order couldn't name it, and would charge the full price.
 */
export function packageOf(sent: Partial<RechargePackage> | null | undefined): RechargePackage | undefined {
  if (!sent || !isId(sent.id)) return undefined;
  const tag = wordsOf(sent.tag?.title);
  return {
    id: sent.id!,
    coins: numberOf(sent.coins) ?? 0,
    amount: numberOf(sent.amount),
    currency: wordsOf(sent.currency) ?? '',
    image: wordsOf(sent.image),
    tag: tag ? { title: tag } : undefined,
    offer: sent.offer && isId(sent.offer.id) ? toOffer(sent.offer) : undefined,
  };
}
