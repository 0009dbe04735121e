import { useEffect } from 'react';
import { EventEmitterEvents } from '@/constants/appEvents';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import type { Call } from '@/platform/kits/videoService/contract';
import { CallScope } from '../CallScope';
import { leaveCall } from '../endCall';
import { TavunCallContent, type TavunCallContentProps } from './TavunCallContent';

type CallScreenProps = Omit<TavunCallContentProps, 'isTherapistFlow' | 'callStartedAt'>;

/** What a caller's screen shows once the host has accepted. */
export function CallScreenTest(props: CallScreenProps) {
  return (
    <CallScope call={props.call}>
      <CallLeaveOnUnmount call={props.call} />
      <TavunCallContent {...props} />
    </CallScope>
  );
}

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
