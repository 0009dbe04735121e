import { AxiosError, isAxiosError, isCancel, type AxiosResponse } from 'axios';
import { wait } from '../utils/values';
import { isUpload, type Request } from './createClient';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** For requests that move money, place a booking or use up an attempt: a lost answer must not send them twice. */
    noRepeat?: boolean;
  }
}

export interface RetryPolicy {
  retriesStatus(status: number): boolean;
  /** Before the first, second and third retry. */
  delayMs(retry: number): number;
}

const MAX_RETRIES = 3;

/** Scales every wait between tries; tests turn it down. */
export const retryPace = { factor: 1 };

const isTimeout = ({ code }: AxiosError) => code === AxiosError.ECONNABORTED || code === AxiosError.ETIMEDOUT;

/** False where the server may have acted on a request that must not take effect twice. */
export function mayRepeat(error: unknown): boolean {
  if (!isAxiosError(error) || !error.config) return true;
  return !error.config.noRepeat && !(isUpload(error.config) && isTimeout(error));
}

function deservesRetry(error: unknown, policy: RetryPolicy): boolean {
  if (!isAxiosError(error) || isCancel(error) || !mayRepeat(error)) return false;
  return error.response ? policy.retriesStatus(error.response.status) : !isTimeout(error);
}

/** The request's time-out covers all its tries: a retry gets what is left of it. */
export async function withRetries(
  request: Request,
  policy: RetryPolicy,
  send: (attempt: Request) => Promise<AxiosResponse>,
): Promise<AxiosResponse> {
  const deadline = request.timeout ? Date.now() + request.timeout : Infinity;
  for (let retry = 1, timeout = request.timeout; ; retry++) {
    try {
      return await send({ ...request, timeout });
    } catch (error) {
      const delay = policy.delayMs(retry) * retryPace.factor;
      const left = deadline - Date.now() - delay;
      if (retry > MAX_RETRIES || left <= 0 || !deservesRetry(error, policy)) throw error;
      await wait(delay);
      if (request.signal?.aborted) throw error; // axios hands it on as a cancellation
      if (timeout) timeout = left;
    }
  }
}
