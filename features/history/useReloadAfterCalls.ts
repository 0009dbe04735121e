import { EventEmitterEvents } from '@/constants/appEvents';
import { useOnReconnect } from '@/core/onReconnect';
import { useAppEvent } from '@/core/useAppEvent';
import { reloadHistory } from '../moderation/reloadHistory';

/**
 * The server needs time to settle the call that has just ended, and a host's call is only in her logs once the caller's
 * app has reported the end: from a dead spot, minutes later.
 */
const DELAYS_MS = [500, 10_000, 60_000, 300_000];

async function reload() {
  await reloadHistory();
  await reloadHistory('none'); // later still, the next visit reads once more
}

/** Keeps the lists up with each call, and with what a gap in the connection has hidden. For the frame of all tabs. */
export function useReloadAfterCalls(): void {
  useOnReconnect(() => void reloadHistory());
  useAppEvent(EventEmitterEvents.CALL_SCREEN_UNMOUNTED, () => {
    for (const delay of DELAYS_MS) setTimeout(() => void reload(), delay);
  });
}
