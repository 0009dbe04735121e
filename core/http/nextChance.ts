import { onReconnect } from '../onReconnect';
import { numberOf } from '../utils/values';
import { retryPace } from './retries';

const LONGEST_PAUSE_MS = 60_000;
const LONGEST_REST_MS = 600_000;

/** A server that is asked too often may say for how many seconds it wants to be left alone. */
function restAskedFor(failure: unknown): number {
  const { response } = (failure ?? {}) as { response?: { headers?: Record<string, unknown> } };
  return Math.min((numberOf(response?.headers?.['retry-after']) ?? 0) * 1000, LONGEST_REST_MS);
}

/**
 * Waits until asking the server again may do good: for the network's return, or for 2, 4, 8 … seconds. After a `failure`
 * in which the server has named a time itself, that holds.
 */
export const nextChance = (round: number, failure?: unknown) =>
  new Promise<void>((resolve) => {
    const rest = restAskedFor(failure);
    const pause = Math.max(rest, Math.min(2 ** round * 1000, LONGEST_PAUSE_MS)) * retryPace.factor;
    const timer = setTimeout(goOn, pause);
    const stop = rest > 0 ? undefined : onReconnect(goOn);
    function goOn() {
      clearTimeout(timer);
      stop?.();
      resolve();
    }
  });
