import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useTimeout } from '@/libs/ui-kit/useTimeout';
import { OffersFactory } from './lazySurfaces';
import type { Offer } from './offer';
import { useOfferCTAHandler } from './useOfferCTAHandler';

interface PrimaryOffersManagerProps {
  /** From `primaryOffersOf`. A later list is not taken over. */
  primaryOffers: Offer[];
  /** Seconds between two offers. */
  delay: number;
  /** Called once, also for an empty list. */
  onPrimaryOffersComplete: () => void;
}

/** Shows the offers one after another. */
export function PrimaryOffersManager({
  primaryOffers,
  delay,
  onPrimaryOffersComplete,
}: PrimaryOffersManagerProps) {
  const { handleOfferCTAPress } = useOfferCTAHandler();
  const [offerQueue] = useState(primaryOffers);
  const [queueIndex, setQueueIndex] = useState(0);
  const [isOfferVisible, setOfferVisible] = useState(true);
  const isComplete = useRef(false);

  const complete = () => {
    if (isComplete.current) return;
    isComplete.current = true;
    onPrimaryOffersComplete();
  };
  const completeAtOnce = useEffectEvent(complete);
  useEffect(() => {
    if (offerQueue.length === 0) completeAtOnce();
  }, [offerQueue]);

  useTimeout(() => setOfferVisible(true), !isOfferVisible && delay * 1000);

  // Completes here and not in an effect: the checkout that the last offer opens may take this component away first.
  const handleClose = () => {
    setQueueIndex(queueIndex + 1);
    if (queueIndex + 1 < offerQueue.length) setOfferVisible(false);
    else complete();
  };

  const handleOfferPress = (pressed: Offer) => {
    handleOfferCTAPress(pressed);
    handleClose();
  };

  const offer = offerQueue[queueIndex];
  if (!offer || !isOfferVisible) return null;
  return (
    <OffersFactory
      offer={offer}
      onClose={handleClose}
      handleOfferCTAPress={handleOfferPress}
      onBroken={handleClose}
    />
  );
}
