import { useEffect, useEffectEvent } from 'react';
import type { CallClock } from './callClock';

const PERIOD_MS = 60_000;
/** Closer to the end, the final update follows soon enough. */
const QUIET_SECONDS = 50;

/** Tells the server every minute that the call goes on. A new `timer` starts the minute afresh. */
export function useHeartbeat(clock: CallClock, timer: number, sendHeartbeat: (() => void) | undefined): void {
  const beat = useEffectEvent(() => {
    if (clock.timeLeft.getState() > QUIET_SECONDS) sendHeartbeat?.();
  });

  useEffect(() => {
    const period = setInterval(() => beat(), PERIOD_MS);
    return () => clearInterval(period);
  }, [timer]);
}
