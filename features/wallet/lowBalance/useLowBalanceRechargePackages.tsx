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
  /** By the latest balance. An older one may have opened the sheet. */
  isShort: boolean;
  close: () => void;
  /** Tells the server what the coins are wanted for. */
  triggerSource?: number;
}

/**
 * What a low-balance sheet sells (`data`), or what it shows instead (`placeholder`): that it is loading, that this has
 * failed, or that coins are on their way. Once the balance is enough, it closes the sheet, and returns neither.
 */
export function useLowBalanceRechargePackages({ isShort, close, triggerSource }: LowBalanceSheet) {
  const { data, error, refetch } = useQuery(getLowBalancePackages(triggerSource));
  const isInFront = useIsInFront();

  const hasEnough = !!data && !isShort;
  const sendBack = useEffectEvent(() => {
    close();
    if (isInFront()) dialogs.toast('You have enough coins. Please try again.');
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
