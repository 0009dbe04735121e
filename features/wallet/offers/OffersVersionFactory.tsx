import { useIsFocused } from '@react-navigation/native';
import { ErrorBoundary } from '@/ui/ErrorBoundary';
import { DiscountOfferBottomSheet } from '../lowBalance/DiscountOfferBottomSheet';
import { StickyOffersManager } from './lazySurfaces';
import type { OfferContextValue } from './OfferProvider';
import { OFFER_VERSION_TYPES } from './offerState';
import { PrimaryOffersManager } from './PrimaryOffersManager';

interface OffersVersionFactoryProps {
  /** The list stands at its top, where no sticky offer shows. */
  isFloatingButtonExtended: boolean;
  offerContextData: OfferContextValue;
}

/** Presents the offers that are due, while its screen is focused. */
export function OffersVersionFactory({
  isFloatingButtonExtended,
  offerContextData: offers,
}: OffersVersionFactoryProps) {
  const isFocused = useIsFocused();
  if (!isFocused) return null;

  if (offers.offerVersion === OFFER_VERSION_TYPES.V1) {
    return offers.showInitialOffers && offers.offerDataV1 ? (
      <ErrorBoundary report="An offer broke" onBroken={offers.handleInitialOffersCompletion}>
        <DiscountOfferBottomSheet
          discountOfferData={offers.offerDataV1}
          hideModal={offers.handleInitialOffersCompletion}
        />
      </ErrorBoundary>
    ) : null;
  }

  return (
    <>
      {offers.primaryOffers.length > 0 && (
        <PrimaryOffersManager
          primaryOffers={offers.primaryOffers}
          delay={offers.offerDelay}
          onPrimaryOffersComplete={offers.handleInitialOffersCompletion}
        />
      )}
      {offers.stickyOffers.length > 0 && offers.showStickyBottomOffers && !isFloatingButtonExtended && (
        <StickyOffersManager stickyOffers={offers.stickyOffers} />
      )}
    </>
  );
}
