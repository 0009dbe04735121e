import { answerIn } from '@/core/errors';
import { apiClient } from '@/core/http/apiClient';
import { numberOf } from '@/core/utils/values';
import type { PayoutId } from '../payoutHistory';
import { payoutPath } from '../runningPayouts';

/** Each such request that arrives uses up one of few attempts, and the server asks a bank or sends an SMS meanwhile. */
const ONCE = { noRepeat: true };

/** How many attempts a refused code has left. Without that, the failure is no verdict on the code. */
export const attemptsLeftAfter = (error: unknown) => numberOf(answerIn(error).retries_remaining);

interface Verdict {
  is_valid?: boolean;
  show_app_rating_modal?: boolean;
}

export const verifyCode = async (id: PayoutId, otp: string) =>
  (await apiClient.post<Verdict | null>(payoutPath(id, 'otp/verify'), { otp }, ONCE)).data;

interface RetryConfig {
  wait_duration_in_secs?: number | null;
  retries_remaining?: number | null;
}

export const sendCodeAgain = async (id: PayoutId) =>
  (await apiClient.post<{ retry_config?: RetryConfig | null } | null>(payoutPath(id, 'otp/resend'), {}, ONCE))
    .data?.retry_config;
