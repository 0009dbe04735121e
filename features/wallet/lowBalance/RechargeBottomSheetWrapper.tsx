import { useEffect, useEffectEvent } from 'react';
import { Strings } from '@/constants/strings';
import { useIsInFront } from '@/core/navigation/useIsInFront';
import { dialogs } from '@/platform/kits/dialogs';
import { primaryOffersOf } from '../offers/offerState';
import { PrimaryOffersManager } from '../offers/PrimaryOffersManager';
import { useLowBalanceRechargePackages, type LowBalancePackages, type LowBalanceSource } from '../packages';
import { DiscountOfferBottomSheet } from './DiscountOfferBottomSheet';
import { LowBalanceBottomSheet, type LowBalanceProps } from './LowBalanceBottomSheet';

const packageFor = ({ packages }: LowBalancePackages, source: LowBalanceSource = 'audio') =>
  packages[source] ?? packages.audio;

/** What a customer sees whose coins don't reach: the server's offers, or else its default package. */
export function RechargeBottomSheetWrapper(props: LowBalanceProps) {
  const { lowBalanceSource, showBottomSheet, setShowBottomSheet } = props;
  const { data, fetchLowBalanceRechargePackages } = useLowBalanceRechargePackages();
  const isInFront = useIsInFront();
  const close = () => setShowBottomSheet(false);

  const load = useEffectEvent(async () => {
    const answer = await fetchLowBalanceRechargePackages();
    if (answer === undefined) return;
    if (answer && (answer.offers.length > 0 || packageFor(answer, lowBalanceSource))) return;
    // Left open with nothing to draw, the sheet would swallow every further tap on a call button.
    close();
    if (isInFront()) dialogs.toast(Strings.SOMETHING_WENT_WRONG);
  });
  useEffect(() => {
    if (showBottomSheet) void load();
  }, [showBottomSheet]);

  if (!showBottomSheet || !data) return null;
  if (data.offers.length > 0) {
    return (
      <PrimaryOffersManager
        primaryOffers={primaryOffersOf(data.offers)}
        delay={data.offer_delay}
        onPrimaryOffersComplete={close}
      />
    );
  }

  const defaultPackage = packageFor(data, lowBalanceSource);
  if (!defaultPackage) return null;
  return defaultPackage.offer ? (
    <DiscountOfferBottomSheet discountOfferData={defaultPackage} hideModal={close} />
  ) : (
    <LowBalanceBottomSheet {...props} defaultPackage={defaultPackage} />
  );
}
