import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { OffersFactory } from './lazySurfaces';
import type { Offer } from './offer';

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
  const [offerQueue] = useState(primaryOffers);
  const [queueIndex, setQueueIndex] = useState(0);
  const [isPausing, setPausing] = useState(false);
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

  useEffect(() => {
    if (!isPausing) return undefined;
    const timer = setTimeout(() => setPausing(false), delay * 1000);
    return () => clearTimeout(timer);
  }, [isPausing, delay]);

  // Completes here and not in an effect: the checkout that the last offer opens may take this component away first.
  const handleClose = () => {
    setQueueIndex(queueIndex + 1);
    if (queueIndex + 1 < offerQueue.length) setPausing(true);
    else complete();
  };

  const offer = offerQueue[queueIndex];
  if (!offer || isPausing) return null;
  return <OffersFactory offer={offer} onClose={handleClose} onBroken={handleClose} />;
}
