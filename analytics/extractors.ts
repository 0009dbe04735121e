// From the app's records to analytics properties. `??` and `||` differ on purpose: some fields report 0, others null.
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import type { PackageOffer, RechargePackage } from '@/core/models/wallet';
import { serverNow } from '@/core/serverClock';
import type { EventPropertyMap } from './properties';

/** Of version 2. */
interface Offer extends PackageOffer {
  title?: string;
  subtitle?: string;
  original_coins?: number;
  valid_for?: number;
  timer?: { enabled: boolean };
  package?: { id: number; currency?: string };
}

export function extractOffersV2ForAnalytics({
  offerItem: offer,
  screenName,
  position,
}: {
  offerItem?: Offer | null;
  screenName?: string | null;
  position?: number | null;
}): EventPropertyMap | null {
  if (!offer) return null;
  return {
    [A.SCREEN_NAME]: screenName || null,
    [A.OFFER_ID]: offer.id ?? null,
    [A.OFFER_TITLE]: offer.title || null,
    [A.OFFER_SUBTITLE]: offer.subtitle || null,
    [A.PACKAGE_ID]: offer.package?.id ?? null,
    [A.PACKAGE_AMOUNT]: offer.original_amount ?? null,
    [A.CURRENCY]: offer.package?.currency || '',
    [A.OFFER_FINAL_AMOUNT]: offer.final_amount ?? null,
    [A.TOTAL_COINS]: (offer.original_coins || 0) + (offer.additional_coins || 0),
    [A.TIMER_ENABLED]: offer.timer?.enabled ?? null,
    [A.TIMER_MAX_LIMIT_SECONDS]: offer.valid_for ?? null,
    [A.TIMER_REMAINING_SECONDS]: secondsUntil(offer.expiration),
    ...(position != null && { [A.POSITION_NUMBER]: position }),
  };
}

/** Until an offer or the like ends: whole seconds as text, not below 0; null for what is no date. */
export function secondsUntil(date: string | null | undefined) {
  const left = Date.parse(date ?? '') - serverNow();
  return Number.isNaN(left) ? null : String(Math.max(0, Math.floor(left / 1000)));
}

export function extractOffersV1ForAnalytics(item?: Partial<RechargePackage> | null): EventPropertyMap {
  if (!item) return {};
  return {
    [A.OFFER_ID]: item.offer?.id || null,
    [A.PACKAGE_ID]: item.id || null,
    [A.PACKAGE_AMOUNT]: item.offer?.original_amount || null,
    [A.OFFER_FINAL_AMOUNT]: item.offer?.final_amount || null,
    [A.CURRENCY]: item.currency || '',
    [A.TOTAL_COINS]: item.coins || null,
  };
}

export function extractPackagesForAnalytics(
  packages?: readonly Partial<RechargePackage>[] | null,
): EventPropertyMap[] | null {
  if (!packages?.length) return null;
  return packages.map(({ id, amount, currency, coins, offer }) => ({
    [A.PACKAGE_AMOUNT]: amount || null,
    [A.PACKAGE_ID]: id || null,
    [A.OFFER_ID]: offer?.id || null,
    [A.OFFER_CODE]: offer?.code || null,
    [A.OFFER_FINAL_AMOUNT]: offer?.final_amount || null,
    [A.CURRENCY]: currency || '',
    [A.FINAL_PURCHASE_AMOUNT]: (offer?.final_amount ?? amount) || null,
    [A.TOTAL_COINS]: coins == null ? null : coins + (offer?.additional_coins ?? 0) || null,
  }));
}

const OFFER_SCREENS = new Map<unknown, string>([
  ['modal', A.DISCOUNT_OFFER_MODAL],
  ['bottom_sheet', A.DISCOUNT_OFFER_BOTTOM_SHEET],
  ['wallet_banner', A.DISCOUNT_OFFER_WALLET_BANNER],
  ['sticky_bottom_banner', A.DISCOUNT_OFFER_STICKY_BOTTOM],
]);

/** The screen name of an offer's render type. The checkout takes it as the purchase's source too. */
export const handleOfferScreenName = (renderType?: string | null) => OFFER_SCREENS.get(renderType) ?? null;

export function getLanguageForAnalytics(languages?: readonly ({ id?: number } | null | undefined)[] | null) {
  if (!Array.isArray(languages) || languages.some((language) => language == null)) return '';
  return languages.map((language) => language.id).join(', ');
}

export function getAnalyticsEventDate(moment?: Date | string | number | null) {
  const date = new Date(moment ?? NaN);
  return Number.isNaN(date.getTime()) ? '' : date.toISOString();
}
