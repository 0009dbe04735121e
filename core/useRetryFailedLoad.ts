import { EventEmitterEvents } from '@/constants/appEvents';
import { useAppEvent } from './useAppEvent';

/** For what a component loads by hand: a load that has failed is repeated at the next chance, as queries are. */
export function useRetryFailedLoad(hasFailed: boolean, load: () => unknown): void {
  useAppEvent(EventEmitterEvents.RELOAD_OUTDATED, () => {
    if (hasFailed) void load();
  });
}
