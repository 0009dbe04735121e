import { useEffect, useState } from 'react';
import { PackageSheet } from '../PackageSheet';
import type { Offer } from './offerState';

interface PrimaryOffersManagerProps {
  primaryOffers: Offer[];
  /** Seconds between two offers. */
  delay: number;
  onPrimaryOffersComplete: () => void;
}

/** Shows the offers one after another. */
export function PrimaryOffersManager({
  primaryOffers,
  delay,
  onPrimaryOffersComplete,
}: PrimaryOffersManagerProps) {
  const [index, setIndex] = useState(0);
  const [isPausing, setPausing] = useState(false);

  useEffect(() => {
    if (!isPausing) return undefined;
    const timer = setTimeout(() => setPausing(false), delay * 1000);
    return () => clearTimeout(timer);
  }, [isPausing, delay]);

  const handleClose = () => {
    setIndex(index + 1);
    if (index + 1 < primaryOffers.length) setPausing(true);
    else onPrimaryOffersComplete();
  };

  const offer = primaryOffers[index];
  if (!offer || isPausing) return null;
  return (
    <PackageSheet
      title={offer.title}
      subtitle={offer.subtitle}
      coins={(offer.original_coins ?? 0) + (offer.additional_coins ?? 0)}
      amount={offer.final_amount}
      currency={offer.package?.currency}
      source={`discount_offer_${offer.render_type}`}
      onClose={handleClose}
    />
  );
}
