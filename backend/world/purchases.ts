import { offersOnPackage } from './offers';
import { catalogue, discountPackage } from './shop';

/** What is charged, and how many coins are credited. Nothing for an unknown package, or an offer that isn't for it. */
export function findPurchase(packageId: unknown, offerId?: unknown) {
  const bought = catalogue.find(({ id }) => id === packageId);
  if (!bought) return undefined;
  const { amount, currency, coins } = bought;
  if (offerId == null) return { amount, currency, coins };

  const discounted = discountPackage();
  const offers = [
    bought.offer,
    discounted.id === bought.id ? discounted.offer : null,
    ...offersOnPackage(bought.id),
  ];
  const terms = offers.find((offer) => offer?.id === offerId);
  if (!terms) return undefined;
  return {
    amount: terms.final_amount ?? amount,
    currency,
    coins: coins + (terms.additional_coins ?? 0),
    offerId: terms.id,
  };
}
