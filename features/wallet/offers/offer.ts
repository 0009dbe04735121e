import type { OfferRenderType } from '@/constants/offerLayouts';
import { byPriority } from '@/core/utils/byPriority';
import { listOf, numberOf, wordsOf } from '@/core/utils/values';
import { readTime } from '@/ui/dates';

/** Of the other fields, any may be missing or odd. */
interface SentOffer extends Record<string, unknown> {
  id: number;
  render_type: OfferRenderType;
  package: { id: number; currency?: unknown };
  cta?: { title?: unknown } | null;
  timer?: { enabled?: unknown } | null;
}

function toOffer(sent: SentOffer) {
  const ctaTitle = wordsOf(sent.cta?.title);
  const expiration = wordsOf(sent.expiration);
  return {
    id: sent.id,
    render_type: sent.render_type,
    /** Higher comes first. */
    priority: numberOf(sent.priority),
    title: wordsOf(sent.title),
    subtitle: wordsOf(sent.subtitle),
    image: wordsOf(sent.image),
    /** The address of a Lottie file, which plays behind the content. */
    animation: wordsOf(sent.animation),
    original_coins: numberOf(sent.original_coins),
    additional_coins: numberOf(sent.additional_coins),
    original_amount: numberOf(sent.original_amount),
    final_amount: numberOf(sent.final_amount),
    /** A code of `OfferCurrencyType`. */
    currency_type: numberOf(sent.currency_type),
    package: { id: sent.package.id, currency: wordsOf(sent.package.currency) ?? '' },
    cta: ctaTitle ? { title: ctaTitle } : undefined,
    timer: sent.timer ? { enabled: sent.timer.enabled === true } : undefined,
    expiration: readTime(expiration) ? expiration : undefined,
    /** The countdown's full length, in seconds. */
    valid_for: numberOf(sent.valid_for),
    viewed: Boolean(sent.viewed),
    /** The server's own, and given back to it with each view. */
    cohorts: listOf(sent.cohorts),
    user_cohorts: listOf(sent.user_cohorts),
  };
}

/** An offer as version 2 has it: one record for each place where it shows. */
export type Offer = ReturnType<typeof toOffer>;

/**
 * Reads a list of offers from the server: those for the given places, by priority, and without whatever in them can't be
 * drawn. One without an id or a package can't be bought, and is left out.
 */
export function offersOf(sent: unknown, ...places: OfferRenderType[]): Offer[] {
  const usable = listOf<SentOffer>(sent).filter(
    (offer) => places.includes(offer.render_type) && offer.id != null && offer.package?.id != null,
  );
  return byPriority(usable.map(toOffer));
}

export const convertSelectedPackageV1ToV2 = ({ offer, index }: { offer: Offer; index?: number }) => ({
  id: offer.package.id,
  coins: offer.original_coins ?? 0,
  amount: offer.original_amount ?? 0,
  currency: offer.package.currency,
  offer,
  ...(index !== undefined && { index }),
});
