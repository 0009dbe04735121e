import type { StoredUser } from '@/core/models/user';

export const areOffersPending = (offers: { primaryOffers: readonly unknown[]; showInitialOffers: boolean }) =>
  offers.showInitialOffers || offers.primaryOffers.length > 0;

export interface FeedSituation {
  isFocused: boolean;
  isTabActive: boolean;
  isStartUpActionHandled: boolean;
  user: Pick<StoredUser, 'acknowledged_community_guidelines'> | null;
  isProfileUsernameUpdate: boolean;
  wantsRating: boolean;
  wantsGuidelines: boolean;
  wantsLowBalance: boolean;
  wantsUsername: boolean;
}

/** Which pop-ups are drawn. The rating goes before all others; the username sheet waits for all but the offers. */
export function popupsToDraw(now: FeedSituation) {
  const isInFront = now.isFocused && now.isTabActive;
  const isFree = isInFront && !now.wantsRating;
  return {
    rating: isInFront && now.wantsRating,
    guidelines: isFree && now.isStartUpActionHandled && now.wantsGuidelines,
    // The offers look at the focus themselves.
    offers:
      now.isTabActive &&
      !now.wantsRating &&
      now.isStartUpActionHandled &&
      now.user !== null &&
      now.user.acknowledged_community_guidelines !== false,
    lowBalance: isFree && now.wantsLowBalance,
    username:
      isFree &&
      now.isStartUpActionHandled &&
      now.wantsUsername &&
      !now.isProfileUsernameUpdate &&
      !now.wantsGuidelines &&
      !now.wantsLowBalance,
  };
}

export interface HintSituation {
  hasHosts: boolean;
  isFocused: boolean;
  rechargeCount: number;
  /** Unknown until the start-up configuration is there; a hint released before that would be used up under a pop-up. */
  isUsernamePopupEnabled: boolean | undefined;
  isProfileUsernameUpdate: boolean;
  /** Neither an offer nor the low-balance sheet is waiting. */
  isClear: boolean;
}

/** Whether other screens' one-time hints may follow although no username sheet has been closed. */
export const mayReleaseHints = (now: HintSituation) =>
  now.hasHosts &&
  now.isUsernamePopupEnabled !== undefined &&
  (now.isUsernamePopupEnabled
    ? now.isProfileUsernameUpdate && now.isClear
    : now.rechargeCount === 0 && now.isFocused);
