import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useStore } from 'zustand';
import { BOOKING_ENDED_BY } from '@/constants/enums';
import { Strings } from '@/constants/strings';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { speak } from '@/platform/views/useSpoken';
import { FAILURE_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import type { EndedBy } from '../booking';
import { useCall } from '../CallScope';
import { leaveCall } from '../endCall';
import { createOverlayTimer, type OverlayDisplay } from './overlayTimer';
import { watchConnection } from './watchConnection';

export interface CallStateOptions {
  isTherapistFlow: boolean;
  hangUp: (endedBy: EndedBy) => unknown;
  /** Leads away from a call that runs on, and says so. */
  onLost?: () => void;
}

export function useCallStateManager({ isTherapistFlow, hangUp, onLost }: CallStateOptions): OverlayDisplay {
  const call = useCall();
  const { isHost } = useGlobalContext('isHost');
  const { showSnackbar } = useSnackbar();
  // The call's own route, also under a checkout. A host's overlay has none, and closes once the call is left.
  const navigation = use(NavigationContext);
  const [overlay] = useState(createOverlayTimer);

  // For screen readers. A notice that says why the call is over is read by itself.
  const hasNotice = useRef(false);
  useEffect(
    () => () => {
      if (!hasNotice.current) speak('Call ended');
    },
    [],
  );

  const onDisconnected = useEffectEvent(() => {
    hasNotice.current = true;
    if (onLost) return onLost();
    showSnackbar(Strings.CALL_DISCONNECTED, ...FAILURE_LOOK);
    // A route's call is left, and a paid one finished, as its screen goes.
    if (navigation) navigation.goBack();
    else void leaveCall(call);
  });
  const onDeserted = useEffectEvent((isUnstable: boolean) => {
    hasNotice.current = isUnstable;
    if (isUnstable) showSnackbar(Strings.UNSTABLE_CONNECTION_CALL_ENDED, ...FAILURE_LOOK);
    void hangUp(BOOKING_ENDED_BY.SYSTEM);
  });

  useEffect(
    () =>
      watchConnection(call, overlay, {
        isHost,
        isTherapistFlow,
        onDisconnected: () => onDisconnected(),
        onDeserted: (isUnstable) => onDeserted(isUnstable),
      }),
    [call, overlay, isHost, isTherapistFlow],
  );

  return useStore(overlay.display);
}
