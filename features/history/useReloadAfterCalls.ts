import { EventEmitterEvents } from '@/constants/appEvents';
import { useAppEvent } from '@/core/useAppEvent';
import { useOnReconnect } from '@/core/useOnReconnect';
import { reloadHistory } from '../moderation/reloadHistory';

/** The server needs time to settle the call that has just ended, and the caller's app may report the end late. */
const DELAYS_MS = [500, 10_000];

async function reload() {
  await reloadHistory();
  await reloadHistory('none'); // later still, the next visit reads once more
}

/** Keeps the lists up with each call, and with what a gap in the connection has hidden. */
export function useReloadAfterCalls(): void {
  useOnReconnect(() => void reloadHistory());
  useAppEvent(EventEmitterEvents.CALL_SCREEN_UNMOUNTED, () => {
    for (const delay of DELAYS_MS) setTimeout(() => void reload(), delay);
  });
}
