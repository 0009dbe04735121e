import { OFFER_RENDER_TYPES } from '@/constants/offerLayouts';
import type { Offer } from '../offer';
import { handleOfferCTAPress } from './handleOfferCTAPress';
import { OffersBottomSheet } from './OffersBottomSheet';
import { OffersV2ModalPopup } from './OffersV2ModalPopup';

/** The surface of a primary offer. Its button leads to the checkout, and closes it. */
export function OffersFactory({ offer, onClose }: { offer: Offer; onClose: () => void }) {
  const Surface = offer.render_type === OFFER_RENDER_TYPES.MODAL ? OffersV2ModalPopup : OffersBottomSheet;
  const handleOfferPress = () => {
    handleOfferCTAPress(offer);
    onClose();
  };
  return <Surface offer={offer} onClose={onClose} handleOfferCTAPress={handleOfferPress} />;
}
