import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'zustand';
import { revertDeviceMetricsToGlobalMode } from '@/analytics/deviceHealth/deviceMetrics';
import { Strings } from '@/constants/strings';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { FAILURE_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import { useCall } from '../CallScope';
import { createOverlayTimer, type OverlayDisplay } from './overlayTimer';
import { watchConnection } from './watchConnection';

export interface CallStateOptions {
  isTherapistFlow: boolean;
  /** The screen is settling the booking, and goes on by itself afterwards. */
  finishingBooking: boolean;
  /** Leads away from a call that runs on, and says so. */
  onLost?: () => void;
}

export function useCallStateManager({
  isTherapistFlow,
  finishingBooking,
  onLost,
}: CallStateOptions): OverlayDisplay {
  const call = useCall();
  const { isHost } = useGlobalContext('isHost');
  const { showSnackbar } = useSnackbar();
  // The call's own route, also under a checkout. A host's overlay has none, and closes once the call is left.
  const navigation = use(NavigationContext);
  const [overlay] = useState(createOverlayTimer);

  const onDisconnected = useEffectEvent(() => {
    if (finishingBooking) return;
    void revertDeviceMetricsToGlobalMode();
    if (onLost) return onLost();
    showSnackbar('Call disconnected due to network issues', ...FAILURE_LOOK);
    navigation?.goBack();
  });
  const onUnstable = useEffectEvent(() =>
    showSnackbar(Strings.UNSTABLE_CONNECTION_CALL_ENDED, ...FAILURE_LOOK),
  );

  useEffect(
    () =>
      watchConnection(call, overlay, {
        isHost,
        isTherapistFlow,
        onDisconnected: () => onDisconnected(),
        onUnstable: () => onUnstable(),
      }),
    [call, overlay, isHost, isTherapistFlow],
  );

  return useStore(overlay.display);
}
