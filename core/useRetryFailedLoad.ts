import { EventEmitterEvents } from '@/constants/appEvents';
import { useAppEvent } from './useAppEvent';
import { useOnReconnect } from './useOnReconnect';

/**
 * For what is loaded once and has no "Try Again" of its own: while `hasFailed`, it is loaded again when the person
 * retries or pulls the feed, and when the network returns.
 */
export function useRetryFailedLoad(hasFailed: boolean, load: () => unknown): void {
  const retry = () => {
    if (hasFailed) void load();
  };
  useAppEvent(EventEmitterEvents.RETRY_FAILED_LOADS, retry);
  useOnReconnect(retry);
}
