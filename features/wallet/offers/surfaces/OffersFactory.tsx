import { OFFER_RENDER_TYPES } from '@/constants/offerLayouts';
import { OffersBottomSheet } from './OffersBottomSheet';
import { OffersV2ModalPopup, type PrimarySurfaceProps } from './OffersV2ModalPopup';

/** The surface of a primary offer. */
export function OffersFactory(props: PrimarySurfaceProps) {
  const isModal = props.offer.render_type === OFFER_RENDER_TYPES.MODAL;
  return isModal ? <OffersV2ModalPopup {...props} /> : <OffersBottomSheet {...props} />;
}
