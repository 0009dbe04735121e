import { useEffect } from 'react';
import { EventEmitterEvents } from '@/constants/appEvents';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useAppEvent } from '@/core/useAppEvent';
import { screen } from '@/platform/kits/screen';

const keepAwake = () => void screen.keepAwake().catch(() => {});

/** A host's screen stays on for the next call. The hold is never given back. */
export function useKeepScreenAwake(): void {
  const { isHost } = useGlobalContext('isHost');

  useEffect(() => {
    if (isHost) keepAwake();
  }, [isHost]);

  // The video kit lets the screen sleep again when a call ends.
  useAppEvent(EventEmitterEvents.CALL_SCREEN_UNMOUNTED, () => {
    if (isHost) keepAwake();
  });
}
