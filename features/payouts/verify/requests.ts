import { mutationOptions } from '@tanstack/react-query';
import { apiClient } from '@/core/http/apiClient';

/** A payout's `transaction_id`. */
type PayoutId = number | string;

const post = <Body>(payoutId: PayoutId, action: string, body: object) =>
  // Each request that arrives uses up one of few attempts.
  apiClient.post<Body | null>(`/payouts/${encodeURIComponent(payoutId)}/${action}/`, body, {
    noRepeat: true,
  });

export const payoutsOtpVerifyMutation = mutationOptions({
  mutationFn: ({ payoutId, otp }: { payoutId: PayoutId; otp: string }) =>
    post<{ is_valid?: boolean; show_app_rating_modal?: boolean }>(payoutId, 'otp/verify', { otp }),
});

interface RetryConfig {
  wait_duration_in_secs?: number | null;
  retries_remaining?: number | null;
}

export const payoutsOtpResendMutation = mutationOptions({
  mutationFn: ({ payoutId }: { payoutId: PayoutId }) =>
    post<{ retry_config?: RetryConfig | null }>(payoutId, 'otp/resend', {}),
});

export const payoutsCancelMutation = mutationOptions({
  mutationFn: ({ payoutId }: { payoutId: PayoutId }) => post(payoutId, 'cancel', {}),
});
