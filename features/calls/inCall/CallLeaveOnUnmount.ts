import { useEffect } from 'react';
import { EventEmitterEvents } from '@/constants/appEvents';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import type { Call } from '@/platform/kits/videoService/contract';
import { leaveCall } from '../endCall';

/** No call outlives its screen. Wallet, offers and lists refresh on the event. */
export function CallLeaveOnUnmount({ call }: { call: Call }) {
  useEffect(
    () => () => {
      void leaveCall(call);
      AppEventEmitter.emit(EventEmitterEvents.CALL_SCREEN_UNMOUNTED);
    },
    [call],
  );
  return null;
}
