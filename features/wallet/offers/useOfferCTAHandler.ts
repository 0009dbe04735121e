import { logTapEvent } from '@/analytics/events';
import { extractOffersV2ForAnalytics, handleOfferScreenName } from '@/analytics/extractors';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { useIsInFront } from '@/core/navigation/useIsInFront';
import { openCheckout } from '../openCheckout';
import { convertSelectedPackageV1ToV2, type Offer } from './offer';

export function useOfferCTAHandler() {
  const isInFront = useIsInFront();

  /** From an offer to the checkout. Only carousels give an `index`. */
  function handleOfferCTAPress(offer: Offer, index?: number): void {
    if (!isInFront()) return; // a second tap, while the checkout slides in
    const source = handleOfferScreenName(offer.render_type);
    logTapEvent(
      AnalyticsConstants.TAP_ADD_COINS_CTA,
      extractOffersV2ForAnalytics({ offerItem: offer, screenName: source, position: index }),
    );
    openCheckout({ selectedPackage: convertSelectedPackageV1ToV2({ offer, index }), source });
  }
  return { handleOfferCTAPress };
}
