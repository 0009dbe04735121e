import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { EventEmitterEvents } from '@/constants/appEvents';
import { globalValues, setGlobalValues } from '@/core/state/globalValues';
import { useAppEvent } from '@/core/useAppEvent';
import { numberOf, textOf } from '@/core/utils/values';
import { usePagedRows, type Page } from '../usePagedRows';

interface ColouredText {
  text?: string | null;
  color?: string | null;
}

/** What the card that asks for the identity check says. */
export interface KycCardConfig {
  title?: string | null;
  description?: string | null;
  cta?: { title?: string | null; disabled?: boolean | null } | null;
  helper_section?: { data?: ({ icon?: string; color?: string; message?: string } | null)[] | null } | null;
  /** Why there is no further attempt. */
  reason?: string | null;
}

export interface KycConfig {
  /** One of `KYC_VERSIONS`. */
  version: string | undefined;
  data: KycCardConfig | null;
  isKycVerified: boolean;
  /** Why nothing can be withdrawn. */
  message: ColouredText | null;
}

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

export interface EarningsAnswer {
  balance?: number | null;
  minimum_withdrawal_amount?: number | null;
  is_payout_enabled?: boolean | null;
  is_kyc_verified?: boolean | null;
  message?: ColouredText | null;
  kyc_config?: { version?: string | null; data?: KycCardConfig | null } | null;
  withdrawal_history?: Page<WithdrawalHistoryItem> | null;
}

const unknown = {
  balance: undefined as number | undefined,
  minWithdrawalAmount: 0,
  isWithdrawalEnabled: false,
  kycConfig: null as KycConfig | null,
};

/** What an answer leaves out stays as it was. */
const withAnswer = (held: typeof unknown, answer: EarningsAnswer): typeof unknown => ({
  balance: numberOf(answer.balance) ?? held.balance,
  minWithdrawalAmount: numberOf(answer.minimum_withdrawal_amount) ?? held.minWithdrawalAmount,
  isWithdrawalEnabled:
    answer.is_payout_enabled === undefined ? held.isWithdrawalEnabled : Boolean(answer.is_payout_enabled),
  kycConfig: answer.kyc_config
    ? {
        version: textOf(answer.kyc_config.version) ?? undefined,
        data: answer.kyc_config.data ?? null,
        isKycVerified: Boolean(answer.is_kyc_verified),
        message: answer.message ?? null,
      }
    : held.kycConfig,
});

/** The home beneath loaded its balance before the payout. */
function showInHeaders(walletBalance: number | undefined) {
  if (walletBalance !== undefined && globalValues.getState().isHost) setGlobalValues({ walletBalance });
}

/** The host's earnings and payouts. Each time the screen comes to the front, they begin anew with the first page. */
export function useFetchHostEarnings() {
  const isFocused = useIsFocused();
  const [summary, setSummary] = useState(unknown);
  const { rows, reload, loadNextPage, loading } = usePagedRows<WithdrawalHistoryItem, EarningsAnswer>(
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
    loading,
    loadNextPage,
    /** Until the next answer. */
    changeKycConfig: (change: (kycConfig: KycConfig) => KycConfig) =>
      setSummary((held) => ({ ...held, kycConfig: held.kycConfig && change(held.kycConfig) })),
  };
}
