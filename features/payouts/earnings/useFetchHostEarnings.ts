import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { EventEmitterEvents } from '@/constants/appEvents';
import { globalValues, setGlobalValues } from '@/core/state/globalValues';
import { useAppEvent } from '@/core/useAppEvent';
import { numberOf } from '@/core/utils/values';
import type { EarningsAnswer, WithdrawalHistoryItem } from '../payoutHistory';
import { usePagedRows } from '../usePagedRows';
import { transformKycConfig, type KycConfig } from './kycConfig';

/** All of it is unknown before the first answer. */
interface Summary {
  /** In rupees. */
  balance?: number;
  isWithdrawalEnabled?: boolean;
  kycConfig: KycConfig | null;
}

/** What an answer leaves out stays as it was. */
const withAnswer = (held: Summary, answer: EarningsAnswer): Summary => ({
  balance: numberOf(answer.balance) ?? held.balance,
  isWithdrawalEnabled: Boolean(
    answer.is_payout_enabled === undefined ? held.isWithdrawalEnabled : answer.is_payout_enabled,
  ),
  kycConfig: transformKycConfig(answer) ?? held.kycConfig,
});

/** The home beneath loaded its balance before the payout. */
function showInHeaders(walletBalance: number | undefined) {
  if (walletBalance !== undefined && globalValues.getState().isHost) setGlobalValues({ walletBalance });
}

/** The host's earnings and payouts. Each time the screen comes to the front, they begin anew with the first page. */
export function useFetchHostEarnings() {
  const isFocused = useIsFocused();
  const [summary, setSummary] = useState<Summary>({ kycConfig: null });
  const history = usePagedRows<WithdrawalHistoryItem, EarningsAnswer>(
    (cursor) => (cursor ? `/payments/payouts/?cursor=${cursor}` : '/payments/payouts/'),
    (answer) => {
      setSummary((held) => withAnswer(held, answer));
      showInHeaders(numberOf(answer.balance));
      return answer.withdrawal_history;
    },
  );

  const reloadInFront = useEffectEvent(history.reload);
  useEffect(() => {
    if (isFocused) void reloadInFront();
  }, [isFocused]);
  useAppEvent(EventEmitterEvents.PAYOUTS_CHANGED, () => {
    if (isFocused) void history.reload();
  });

  return {
    ...summary,
    history,
    /** Until the next answer. */
    changeKycConfig: (change: (kycConfig: KycConfig) => KycConfig) =>
      setSummary((held) => ({ ...held, kycConfig: held.kycConfig && change(held.kycConfig) })),
  };
}
