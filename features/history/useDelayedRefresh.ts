import { EventEmitterEvents } from '@/constants/appEvents';
import { watchPerson } from '@/core/state/person';
import { useAppEvent } from '@/core/useAppEvent';
import { useOnReconnect } from '@/core/useOnReconnect';

/** Gives the server time to settle the call that has just ended. */
const DELAY_MS = 500;

/** Refreshes a moment after each call, and after each return of the network. */
export function useDelayedRefresh(refresh: () => unknown): void {
  function refreshSoon() {
    const isSamePerson = watchPerson();
    setTimeout(() => isSamePerson() && refresh(), DELAY_MS);
  }
  useAppEvent(EventEmitterEvents.CALL_SCREEN_UNMOUNTED, refreshSoon);
  useOnReconnect(refreshSoon);
}
