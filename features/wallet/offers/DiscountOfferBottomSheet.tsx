import type { RechargePackage } from '@/core/models/wallet';
import { PackageSheet } from '../PackageSheet';

interface DiscountOfferBottomSheetProps {
  discountOfferData: RechargePackage;
  hideModal: () => void;
}

/** An offer as version 1 has it: inside its package. */
export function DiscountOfferBottomSheet({ discountOfferData, hideModal }: DiscountOfferBottomSheetProps) {
  const { coins, amount, currency, offer } = discountOfferData;
  return (
    <PackageSheet
      title={offer?.banner?.title}
      subtitle={offer?.banner?.subtitle}
      coins={coins + (offer?.additional_coins ?? 0)}
      amount={offer?.final_amount ?? amount}
      currency={currency}
      source="discount_offer_bottom_sheet"
      onClose={hideModal}
    />
  );
}
