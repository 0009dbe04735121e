import { useEffect } from 'react';
import { EventEmitterEvents } from '@/constants/appEvents';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useAppEvent } from '@/core/useAppEvent';
import { screen } from '@/platform/kits/screen';

/** So long the video kit may take to leave a call whose screen has gone. Then it lets the phone's screen sleep again. */
const LEAVING_MS = 10_000;

const keepAwake = () => void screen.holdAwake('host').catch(() => {});

/** A host's screen stays on for the next call. The hold is never given back. */
export function useKeepScreenAwake(): void {
  const { isHost } = useGlobalContext('isHost');

  useEffect(() => {
    if (isHost) keepAwake();
  }, [isHost]);

  useAppEvent(EventEmitterEvents.CALL_SCREEN_UNMOUNTED, () => {
    if (isHost) setTimeout(keepAwake, LEAVING_MS);
  });
}
