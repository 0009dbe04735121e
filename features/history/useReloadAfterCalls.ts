import { EventEmitterEvents } from '@/constants/appEvents';
import { useAppEvent } from '@/core/useAppEvent';
import { useOnReconnect } from '@/core/useOnReconnect';
import { reloadHistory } from '../moderation/reloadHistory';

/** Gives the server time to settle the call that has just ended. */
const DELAY_MS = 500;

/** Keeps the lists up with each call, and with what a gap in the connection has hidden. */
export function useReloadAfterCalls(): void {
  useOnReconnect(() => void reloadHistory());
  useAppEvent(EventEmitterEvents.CALL_SCREEN_UNMOUNTED, () => {
    setTimeout(async () => {
      await reloadHistory();
      // The caller's app reports the end, which may take longer than that. So the next visit reads once more.
      await reloadHistory('none');
    }, DELAY_MS);
  });
}
