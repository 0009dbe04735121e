import { OFFER_RENDER_TYPES } from '@/constants/offerLayouts';
import type { FeedBanners } from '@/core/models/feedBanners';
import type { RechargePackage } from '@/core/models/wallet';
import { numberOf } from '@/core/utils/values';
import { packageOf } from '../rechargePackage';
import { offersOf, type Offer } from './offer';

export const OFFER_VERSION_TYPES = { V1: 'v1', V2: 'v2' } as const;

export interface OffersResponse {
  version?: string;
  /** Version 2; `offersOf` reads them. */
  offers?: unknown;
  /** Version 1; an empty record when there is no offer. */
  package?: Partial<RechargePackage> | null;
  next_offer_delay?: number;
  feed_banners?: FeedBanners;
  therapist_feed_banners?: FeedBanners;
}

export const NO_OFFERS = {
  offerVersion: null as string | null,
  offerDataV1: null as RechargePackage | null,
  /** They open by themselves, one after another. */
  primaryOffers: [] as Offer[],
  stickyOffers: [] as Offer[],
  /** Seconds between two primary offers. */
  offerDelay: 0,
  /** The primary offers, or version 1's package, are due. */
  showInitialOffers: false,
  showStickyBottomOffers: false,
  feedBanners: {} as FeedBanners,
  therapistFeedBanners: {} as FeedBanners,
};

export type OfferState = typeof NO_OFFERS;

const { MODAL, BOTTOM_SHEET, STICKY_BOTTOM_BANNER } = OFFER_RENDER_TYPES;

/** Those of the server's offers that open by themselves, in their turn. */
export const primaryOffersOf = (sent: unknown) => offersOf(sent, MODAL, BOTTOM_SHEET);

const clearCurrentInitialOffers = (state: OfferState): OfferState => ({
  ...state,
  offerDataV1: null,
  primaryOffers: [],
});

/** `showInitialOffers` stays as it is, so that no other pop-up slips in before the answer. */
export const whileLoading = (state: OfferState): OfferState => ({
  ...clearCurrentInitialOffers(state),
  stickyOffers: [],
});

export function withAnswer(state: OfferState, answer: OffersResponse): OfferState {
  const isV2 = answer.version === OFFER_VERSION_TYPES.V2;
  const offers = isV2 ? answer.offers : [];
  const primaryOffers = primaryOffersOf(offers);
  const offerDataV1 = (answer.version === OFFER_VERSION_TYPES.V1 && packageOf(answer.package)) || null;
  return {
    offerVersion: answer.version ?? null,
    offerDataV1,
    primaryOffers,
    stickyOffers: offersOf(offers, STICKY_BOTTOM_BANNER),
    offerDelay: numberOf(answer.next_offer_delay) || 0.5,
    showInitialOffers: offerDataV1 !== null || primaryOffers.length > 0,
    showStickyBottomOffers: state.showStickyBottomOffers || (isV2 && primaryOffers.length === 0),
    feedBanners: answer.feed_banners ?? NO_OFFERS.feedBanners,
    therapistFeedBanners: answer.therapist_feed_banners ?? NO_OFFERS.therapistFeedBanners,
  };
}

export const afterInitialOffers = (state: OfferState): OfferState => ({
  ...clearCurrentInitialOffers(state),
  showInitialOffers: false,
  showStickyBottomOffers: state.showStickyBottomOffers || state.offerVersion === OFFER_VERSION_TYPES.V2,
});
