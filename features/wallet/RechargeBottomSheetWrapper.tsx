import { useEffect, useEffectEvent } from 'react';
import { Strings } from '@/constants/strings';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { isAnswer, useApi } from '@/core/http/useApi';
import type { Medium } from '@/core/models/host';
import { languageIdsOf } from '@/core/models/user';
import type { RechargePackage } from '@/core/models/wallet';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { dialogs } from '@/platform/kits/dialogs';
import { DiscountOfferBottomSheet } from './offers/DiscountOfferBottomSheet';
import { primaryOffersOf, type Offer } from './offers/offerState';
import { PrimaryOffersManager } from './offers/PrimaryOffersManager';
import { PackageSheet } from './PackageSheet';

interface LowBalancePackages {
  packages?: Partial<Record<Medium, RechargePackage>>;
  offers?: Offer[];
  offer_delay?: number;
}

interface RechargeBottomSheetWrapperProps {
  lowBalanceSource: Medium | undefined;
  showBottomSheet: boolean;
  setShowBottomSheet: (show: false) => void;
  /** The price per minute that the balance fell short of, in coins. */
  lowBalanceRate?: number | string;
}

function choicesOf(answer: LowBalancePackages | null, source: Medium) {
  return {
    offers: primaryOffersOf(answer?.offers ?? []),
    defaultPackage: answer?.packages?.[source] ?? answer?.packages?.audio,
  };
}

/** What a customer sees whose coins don't reach for a call: the server's offers, or else its default package. */
export function RechargeBottomSheetWrapper({
  lowBalanceSource = 'audio',
  showBottomSheet,
  setShowBottomSheet,
  lowBalanceRate = 0,
}: RechargeBottomSheetWrapperProps) {
  const { user } = useGlobalContext('user');
  const { data, API_REQUEST } = useApi<LowBalancePackages>();
  const close = () => setShowBottomSheet(false);

  const load = useEffectEvent(async () => {
    const result = await API_REQUEST({
      HttpInstance: retryingApiClient,
      method: 'GET',
      url: '/wallets/recharge-packages/v2/default/',
      requestConfig: { params: { preferred_languages: languageIdsOf(user) } },
    });
    if (!result) return;
    const found = choicesOf(isAnswer(result) ? result.data : null, lowBalanceSource);
    if (found.offers.length > 0 || found.defaultPackage) return;
    // Left open with nothing to draw, the sheet would swallow every further tap on a call button.
    dialogs.toast(Strings.SOMETHING_WENT_WRONG);
    close();
  });
  useEffect(() => {
    if (showBottomSheet) void load();
  }, [showBottomSheet]);

  if (!showBottomSheet) return null;
  const { offers, defaultPackage } = choicesOf(data, lowBalanceSource);
  if (offers.length > 0) {
    return (
      <PrimaryOffersManager
        primaryOffers={offers}
        delay={data?.offer_delay ?? 0}
        onPrimaryOffersComplete={close}
      />
    );
  }
  if (!defaultPackage) return null;
  if (defaultPackage.offer)
    return <DiscountOfferBottomSheet discountOfferData={defaultPackage} hideModal={close} />;
  return (
    <PackageSheet
      title={Strings.RECHARGE_BOTTOM_SHEET_TITLE}
      subtitle={`${lowBalanceRate}/min · ${lowBalanceSource === 'video' ? 'Video Call' : 'Audio Call'}`}
      coins={defaultPackage.coins}
      amount={defaultPackage.amount}
      currency={defaultPackage.currency}
      source="low_balance_bottom_sheet"
      onClose={close}
    />
  );
}
