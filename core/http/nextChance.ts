import { onReconnect } from '../onReconnect';
import { numberOf } from '../utils/values';
import { retryPace } from './retries';

const LONGEST_PAUSE_MS = 60_000;
const LONGEST_REST_MS = 600_000;

/** A server that is asked too often may say how many seconds to wait. */
function restAskedFor(failure: unknown): number {
  const { response } = (failure ?? {}) as { response?: { headers?: Record<string, unknown> } };
  return Math.min((numberOf(response?.headers?.['retry-after']) ?? 0) * 1000, LONGEST_REST_MS);
}

/**
 * Waits before the server is asked again: until the network is back, or for 2, 4, 8 … seconds. If the server has named a
 * longer time in `failure`, that counts.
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
