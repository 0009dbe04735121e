import { onReconnect } from '../onReconnect';
import { retryPace } from './retries';

const LONGEST_PAUSE_MS = 60_000;

/** Waits until asking the server again may do good: for the network's return, or for 2, 4, 8 … seconds. */
export const nextChance = (round: number) =>
  new Promise<void>((resolve) => {
    const pause = Math.min(2 ** round * 1000, LONGEST_PAUSE_MS) * retryPace.factor;
    const timer = setTimeout(goOn, pause);
    const stop = onReconnect(goOn);
    function goOn() {
      clearTimeout(timer);
      stop();
      resolve();
    }
  });
