import { EventEmitterEvents } from '@/constants/appEvents';
import { useAppEvent } from './useAppEvent';
import { useOneAtATime } from './useOneAtATime';

/**
 * For what a component loads by hand: a load that has failed is repeated at the next chance, as queries are. Several
 * chances can come at once: return `load`'s promise, and only the first counts.
 */
export function useRetryFailedLoad(hasFailed: boolean, load: () => unknown): void {
  const [retry] = useOneAtATime(load);
  useAppEvent(EventEmitterEvents.RELOAD_OUTDATED, () => {
    if (hasFailed) void retry();
  });
}
