import { useEffect } from 'react';
import { EventEmitterEvents } from '@/constants/appEvents';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import { attempt } from '@/core/errors';
import type { Call } from '@/platform/kits/videoService/contract';

/** No call outlives its screen. Wallet, offers and lists refresh on the event. */
export function CallLeaveOnUnmount({ call }: { call: Call }) {
  useEffect(
    () => () => {
      if (call.state.getState().callingState !== 'left')
        void attempt('Error leaving call:', () => call.leave());
      AppEventEmitter.emit(EventEmitterEvents.CALL_SCREEN_UNMOUNTED);
    },
    [call],
  );
  return null;
}
