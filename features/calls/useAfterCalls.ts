import { useEffect, useEffectEvent } from 'react';
import { EventEmitterEvents } from '@/constants/appEvents';
import { AppEventEmitter } from '@/core/AppEventEmitter';

/**
 * The server needs time to settle the call that has just ended, and a host's call only counts once the caller's app has
 * reported the end: from a dead spot, minutes later.
 */
const DELAYS_MS = [500, 10_000, 60_000, 300_000];

/** Calls `look` soon after a call has ended, and three times more in the next five minutes. */
export function useAfterCalls(look: () => void): void {
  const lookNow = useEffectEvent(look);
  useEffect(() => {
    let looks: ReturnType<typeof setTimeout>[] = [];
    const stop = () => looks.forEach(clearTimeout);
    function start() {
      stop();
      looks = DELAYS_MS.map((delay) => setTimeout(() => lookNow(), delay));
    }
    AppEventEmitter.on(EventEmitterEvents.CALL_SCREEN_UNMOUNTED, start);
    return () => {
      AppEventEmitter.off(EventEmitterEvents.CALL_SCREEN_UNMOUNTED, start);
      stop();
    };
  }, []);
}
