import { useEffect } from 'react';
import { routeFromOutside } from '@/core/navigation/fromOutside';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { GlobalStateConstants, GlobalStateSingleton } from '@/core/state/GlobalStateSingleton';
import { handleNotificationPressInKilledState } from '../chat/pushes/notificationPress';

const SETTLE_MS = 500;

function executePendingRouting() {
  const route = GlobalStateSingleton.getValue(GlobalStateConstants.ROUTING_HANDLER);
  GlobalStateSingleton.resetValue(GlobalStateConstants.ROUTING_HANDLER);
  if (route) routeFromOutside(route);
}

/** Opens what a notification leads to that was tapped before the navigator was ready. */
export function useLaunchRouting(): void {
  const { setTriggeredDeeplink } = useGlobalContext();
  useEffect(() => {
    // Not cancelled with the screen: the tap must not be lost to a reset of the stack.
    setTimeout(executePendingRouting, SETTLE_MS);
    void handleNotificationPressInKilledState(setTriggeredDeeplink);
  }, [setTriggeredDeeplink]);
}
