import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, type ReactNode } from 'react';
import { Strings } from '@/constants/strings';
import { useIsInFront } from '@/core/navigation/useIsInFront';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { dialogs } from '@/platform/kits/dialogs';
import { LoadFailed } from '@/ui/NoRows';
import { Spinner } from '@/ui/Spinner';
import { StatusMessage } from '@/ui/StatusMessage';
import { isBalanceShort } from '../isBalanceShort';
import { primaryOffersOf } from '../offers/offerState';
import { PrimaryOffersManager } from '../offers/PrimaryOffersManager';
import { getLowBalancePackages } from '../packages';
import { DiscountOfferBottomSheet } from './DiscountOfferBottomSheet';
import { LowBalanceBottomSheet, type LowBalanceProps } from './LowBalanceBottomSheet';

/** What a customer sees whose coins don't reach: the server's offers, or else its default package. */
export function RechargeBottomSheetWrapper(props: LowBalanceProps) {
  const { lowBalanceSource, lowBalanceRate, showBottomSheet, setShowBottomSheet } = props;
  const { walletBalance, walletData } = useGlobalContext('walletBalance', 'walletData');
  const { data, error, refetch } = useQuery({ ...getLowBalancePackages, enabled: showBottomSheet });
  const isInFront = useIsInFront();
  const close = () => setShowBottomSheet(false);

  // The balance that opened the sheet may have been an old one. A chat goes by its own allowance.
  const isCall = lowBalanceSource !== 'chat';
  const hasEnough = !!data && isCall && !isBalanceShort(Number(lowBalanceRate), walletBalance, walletData);
  const sendBack = useEffectEvent(() => {
    close();
    if (isInFront()) dialogs.toast(Strings.COINS_HAVE_COME);
  });
  useEffect(() => {
    if (showBottomSheet && hasEnough) sendBack();
  }, [showBottomSheet, hasEnough]);

  if (!showBottomSheet || hasEnough) return null;

  const askAgain = () => void refetch();
  const showInstead = (placeholder: ReactNode) => (
    <LowBalanceBottomSheet {...props} defaultPackage={undefined} placeholder={placeholder} />
  );
  if (!data) return showInstead(error ? <LoadFailed error={error} onRetry={askAgain} /> : <Spinner />);
  if (data.isPaymentUnderWay) {
    return showInstead(
      <StatusMessage
        icon="Clock"
        title={Strings.PAYMENT_PROCESSING}
        detail={Strings.YOUR_COINS_RECHARGE_IS_TAKING_LONGER}
        action={{ title: Strings.CHECK_AGAIN, onPress: askAgain }}
      />,
    );
  }

  const offers = primaryOffersOf(data.offers);
  if (offers.length > 0) {
    return (
      <PrimaryOffersManager primaryOffers={offers} delay={data.offer_delay} onPrimaryOffersComplete={close} />
    );
  }

  const defaultPackage = data.packages[lowBalanceSource ?? 'audio'] ?? data.packages.audio;
  return defaultPackage?.offer ? (
    <DiscountOfferBottomSheet discountOfferData={defaultPackage} hideModal={close} />
  ) : (
    <LowBalanceBottomSheet {...props} defaultPackage={defaultPackage} />
  );
}
