import { mutationOptions } from '@tanstack/react-query';
import { WithdrawalStatus } from '@/constants/enums';
import { isCancellation } from '@/core/errors';
import { apiClient } from '@/core/http/apiClient';
import { pathSegment } from '@/core/http/pathSegment';
import { listOf, numberOf } from '@/core/utils/values';
import type { EarningsAnswer } from '../earnings/useFetchHostEarnings';

/** A payout's `transaction_id`. */
type PayoutId = number | string;

const pathOf = (payoutId: PayoutId, action: string) => `/payouts/${pathSegment(payoutId)}/${action}/`;

/** Each such request that arrives uses up one of few attempts. */
const ONCE = { noRepeat: true };

/** How many attempts a refused code has left. Without that, the failure is no verdict on the code. */
export const attemptsLeftAfter = (error: unknown) =>
  numberOf(
    (error as { response?: { data?: { retries_remaining?: unknown } | null } }).response?.data
      ?.retries_remaining,
  );

async function isUnderWay(payoutId: PayoutId): Promise<boolean> {
  const { data } = await apiClient.get<EarningsAnswer>('/payments/payouts/', { expectsRecord: true });
  const { PROCESSING, SUCCESSFUL } = WithdrawalStatus;
  return listOf(data.withdrawal_history?.results).some(
    ({ transaction_id, status }) =>
      String(transaction_id) === String(payoutId) && (status === PROCESSING || status === SUCCESSFUL),
  );
}

interface Verdict {
  is_valid?: boolean;
  show_app_rating_modal?: boolean;
}

export const payoutsOtpVerifyMutation = mutationOptions({
  async mutationFn({ payoutId, otp }: { payoutId: PayoutId; otp: string }): Promise<Verdict | null> {
    try {
      return (await apiClient.post<Verdict | null>(pathOf(payoutId, 'otp/verify'), { otp }, ONCE)).data;
    } catch (error) {
      // The code may have been right, and only the answer lost. It can't be given again, but the history knows.
      const isUnclear = !isCancellation(error) && attemptsLeftAfter(error) === undefined;
      if (isUnclear && (await isUnderWay(payoutId).catch(() => false))) return { is_valid: true };
      throw error;
    }
  },
});

interface RetryConfig {
  wait_duration_in_secs?: number | null;
  retries_remaining?: number | null;
}

export const payoutsOtpResendMutation = mutationOptions({
  mutationFn: ({ payoutId }: { payoutId: PayoutId }) =>
    apiClient.post<{ retry_config?: RetryConfig | null } | null>(pathOf(payoutId, 'otp/resend'), {}, ONCE),
});

export const payoutsCancelMutation = mutationOptions({
  mutationFn: ({ payoutId }: { payoutId: PayoutId }) => apiClient.post(pathOf(payoutId, 'cancel'), {}),
});
