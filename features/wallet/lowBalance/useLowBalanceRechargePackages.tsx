import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import { Strings } from '@/constants/strings';
import { useIsInFront } from '@/core/navigation/useIsInFront';
import { dialogs } from '@/platform/kits/dialogs';
import { LoadFailed } from '@/ui/NoRows';
import { Spinner } from '@/ui/Spinner';
import { StatusMessage } from '@/ui/StatusMessage';
import { getLowBalancePackages } from '../packages';

interface LowBalanceSheet {
  /** By the balance as it is known now. The one that opened the sheet may have been an old one. */
  isShort: boolean;
  close: () => void;
  /** Tells the server what the coins are wanted for. */
  triggerSource?: number;
}

/**
 * What a sheet sells to somebody whose coins don't reach. Until that is known, `placeholder` stands in its place, and
 * also while coins are on their way. Once they do reach, the sheet closes, and there is neither.
 */
export function useLowBalanceRechargePackages({ isShort, close, triggerSource }: LowBalanceSheet) {
  const { data, error, refetch } = useQuery(getLowBalancePackages(triggerSource));
  const isInFront = useIsInFront();

  const hasEnough = !!data && !isShort;
  const sendBack = useEffectEvent(() => {
    close();
    if (isInFront()) dialogs.toast(Strings.COINS_HAVE_COME);
  });
  useEffect(() => {
    if (hasEnough) sendBack();
  }, [hasEnough]);

  const askAgain = () => void refetch();
  if (hasEnough) return {};
  if (!data) return { placeholder: error ? <LoadFailed error={error} onRetry={askAgain} /> : <Spinner /> };
  if (!data.isPaymentUnderWay) return { data };
  return {
    placeholder: (
      <StatusMessage
        icon="Clock"
        title={Strings.PAYMENT_PROCESSING}
        detail={Strings.YOUR_COINS_RECHARGE_IS_TAKING_LONGER}
        action={{ title: Strings.CHECK_AGAIN, onPress: askAgain }}
      />
    ),
  };
}
