import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { EventEmitterEvents } from '@/constants/appEvents';
import { globalValues, setGlobalValues } from '@/core/state/globalValues';
import { useAppEvent } from '@/core/useAppEvent';
import { numberOf } from '@/core/utils/values';
import { usePagedRows, type Page } from '../usePagedRows';
import { transformKycConfig, type KycConfig, type RawKycAnswer } from './kycConfig';

export interface WithdrawalHistoryItem {
  id?: number;
  initiated_at?: string;
  account?: string;
  transaction_id?: number | string;
  /** In rupees. */
  amount?: number;
  /** `WithdrawalStatus`. */
  status?: number;
}

export interface EarningsAnswer extends RawKycAnswer {
  balance?: number | null;
  minimum_withdrawal_amount?: number | null;
  is_payout_enabled?: boolean | null;
  withdrawal_history?: Page<WithdrawalHistoryItem> | null;
}

const unknown = {
  balance: undefined as number | undefined,
  minWithdrawalAmount: 0,
  /** Unknown before the first answer. */
  isWithdrawalEnabled: undefined as boolean | undefined,
  kycConfig: null as KycConfig | null,
};

/** What an answer leaves out stays as it was. */
const withAnswer = (held: typeof unknown, answer: EarningsAnswer): typeof unknown => ({
  balance: numberOf(answer.balance) ?? held.balance,
  minWithdrawalAmount: numberOf(answer.minimum_withdrawal_amount) ?? held.minWithdrawalAmount,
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
  const [summary, setSummary] = useState(unknown);
  const { rows, reload, ...paging } = usePagedRows<WithdrawalHistoryItem, EarningsAnswer>(
    (cursor) => (cursor ? `/payments/payouts/?cursor=${cursor}` : '/payments/payouts/'),
    (answer) => {
      setSummary((held) => withAnswer(held, answer));
      showInHeaders(numberOf(answer.balance));
      return answer.withdrawal_history;
    },
  );

  const reloadInFront = useEffectEvent(reload);
  useEffect(() => {
    if (isFocused) void reloadInFront();
  }, [isFocused]);
  useAppEvent(EventEmitterEvents.PAYOUTS_CHANGED, () => {
    if (isFocused) void reload();
  });

  return {
    ...summary,
    withdrawalData: rows,
    ...paging,
    /** Until the next answer. */
    changeKycConfig: (change: (kycConfig: KycConfig) => KycConfig) =>
      setSummary((held) => ({ ...held, kycConfig: held.kycConfig && change(held.kycConfig) })),
  };
}
