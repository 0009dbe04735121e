import { EventEmitterEvents } from '@/constants/appEvents';
import { useAppEvent } from './useAppEvent';
import { useOneAtATime } from './useOneAtATime';

/**
 * For what a component loads by hand: a load that has failed is repeated at the next chance, as queries are. Chances come
 * in flocks, so `load` should return its promise: until that has ended, no other one counts.
 */
export function useRetryFailedLoad(hasFailed: boolean, load: () => unknown): void {
  const [retry] = useOneAtATime(load);
  useAppEvent(EventEmitterEvents.RELOAD_OUTDATED, () => {
    if (hasFailed) void retry();
  });
}
