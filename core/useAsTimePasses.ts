import { useSyncExternalStore } from 'react';
import { EventEmitterEvents } from '@/constants/appEvents';
import { AppEventEmitter } from './AppEventEmitter';

function subscribe(listener: () => void) {
  const timer = setInterval(listener, 10_000);
  AppEventEmitter.on(EventEmitterEvents.RELOAD_OUTDATED, listener); // at once for whoever comes back
  return () => {
    clearInterval(timer);
    AppEventEmitter.off(EventEmitterEvents.RELOAD_OUTDATED, listener);
  };
}

/** For what changes while nothing else happens, such as "5 mins ago" or "Today". `read` gives a text or a number. */
export const useAsTimePasses = <Value extends string | number>(read: () => Value): Value =>
  useSyncExternalStore(subscribe, read);
