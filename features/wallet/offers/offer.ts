import type { OfferRenderType } from '@/constants/offerLayouts';
import { byPriority } from '@/core/utils/byPriority';
import { listOf, numberOf, wordsOf } from '@/core/utils/values';
import { readTime } from '@/ui/dates';
import type { SelectedPackage } from '../rechargePackage';

/** An offer as version 2 has it: one record for each place where it shows. */
export interface Offer {
  id: number;
  render_type: OfferRenderType;
  /** Higher comes first. */
  priority?: number;
  title?: string;
  subtitle?: string;
  image?: string;
  /** The address of a Lottie file, which plays behind the content. */
  animation?: string;
  original_coins?: number;
  additional_coins?: number;
  original_amount?: number;
  final_amount?: number;
  /** A code of `OfferCurrencyType`. */
  currency_type?: number;
  package: { id: number; currency: string };
  cta?: { title: string };
  timer?: { enabled: boolean };
  expiration?: string;
  /** The countdown's full length, in seconds. */
  valid_for?: number;
  viewed: boolean;
  /** The server's own, and given back to it with each view. */
  cohorts: unknown[];
  user_cohorts: unknown[];
}

function toOffer(sent: Offer): Offer {
  const ctaTitle = wordsOf(sent.cta?.title);
  const expiration = wordsOf(sent.expiration);
  return {
    id: sent.id,
    render_type: sent.render_type,
    priority: numberOf(sent.priority),
    title: wordsOf(sent.title),
    subtitle: wordsOf(sent.subtitle),
    image: wordsOf(sent.image),
    animation: wordsOf(sent.animation),
    original_coins: numberOf(sent.original_coins),
    additional_coins: numberOf(sent.additional_coins),
    original_amount: numberOf(sent.original_amount),
    final_amount: numberOf(sent.final_amount),
    currency_type: numberOf(sent.currency_type),
    package: { id: sent.package.id, currency: wordsOf(sent.package.currency) ?? '' },
    cta: ctaTitle ? { title: ctaTitle } : undefined,
    timer: sent.timer ? { enabled: sent.timer.enabled === true } : undefined,
    expiration: readTime(expiration) ? expiration : undefined,
    valid_for: numberOf(sent.valid_for),
    viewed: Boolean(sent.viewed),
    cohorts: listOf(sent.cohorts),
    user_cohorts: listOf(sent.user_cohorts),
  };
}

/**
 * The door for every list of offers from the server: those for the given places, by priority, and without whatever
 * in them can't be drawn. One without an id or a package could never be bought, and is left out.
 */
export function offersOf(sent: unknown, ...places: OfferRenderType[]): Offer[] {
  const usable = listOf<Offer>(sent).filter(
    (offer) => places.includes(offer.render_type) && offer.id != null && offer.package?.id != null,
  );
  return byPriority(usable.map(toOffer));
}

export function convertSelectedPackageV1ToV2({
  offer,
  index,
}: {
  offer: Offer;
  index?: number;
}): SelectedPackage {
  return {
    id: offer.package.id,
    coins: offer.original_coins ?? 0,
    amount: offer.original_amount ?? 0,
    currency: offer.package.currency,
    offer,
    ...(index !== undefined && { index }),
  };
}
