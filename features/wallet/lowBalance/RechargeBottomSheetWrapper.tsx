import type { Medium } from '@/core/models/host';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { isBalanceShort } from '../isBalanceShort';
import { primaryOffersOf } from '../offers/offerState';
import { PrimaryOffersManager } from '../offers/PrimaryOffersManager';
import { DiscountOfferBottomSheet } from './DiscountOfferBottomSheet';
import { LowBalanceBottomSheet, type LowBalanceProps } from './LowBalanceBottomSheet';
import { useLowBalanceRechargePackages } from './useLowBalanceRechargePackages';

/** The call that the balance didn't cover, and its price in coins a minute. */
export interface LowBalance {
  medium: Medium;
  rate: number;
}

interface RechargeProps extends LowBalanceProps {
  /** For a call from a chat, in coins a minute. The chat's messages are paid from an allowance, not from the balance. */
  callPrice?: number;
}

/** For a customer who has too few coins: the server's offers, or else its default package. */
export function RechargeBottomSheetWrapper({ callPrice, ...props }: RechargeProps) {
  const { lowBalanceSource, lowBalanceRate, onClose } = props;
  const { walletBalance, walletData } = useGlobalContext('walletBalance', 'walletData');
  const price = callPrice ?? (lowBalanceSource === 'chat' ? Infinity : Number(lowBalanceRate));
  const { data, placeholder } = useLowBalanceRechargePackages({
    isShort: isBalanceShort(price, walletBalance, walletData),
    close: onClose,
  });

  if (placeholder) {
    return <LowBalanceBottomSheet {...props} defaultPackage={undefined} placeholder={placeholder} />;
  }
  if (!data) return null;

  const offers = primaryOffersOf(data.offers);
  if (offers.length > 0) {
    return (
      <PrimaryOffersManager
        primaryOffers={offers}
        delay={data.offer_delay}
        onPrimaryOffersComplete={onClose}
      />
    );
  }

  const defaultPackage = data.packages[lowBalanceSource] ?? data.packages.audio;
  return defaultPackage?.offer ? (
    <DiscountOfferBottomSheet discountOfferData={defaultPackage} hideModal={onClose} />
  ) : (
    <LowBalanceBottomSheet {...props} defaultPackage={defaultPackage} />
  );
}
