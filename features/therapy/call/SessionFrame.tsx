import { useEffect, type ReactNode } from 'react';
import { EventEmitterEvents } from '@/constants/appEvents';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import type { Booking } from '../../calls/booking';
import { CallScope } from '../../calls/CallScope';
import { leaveCall } from '../../calls/endCall';
import { TavunCallContent, type TavunCallContentProps } from '../../calls/inCall/TavunCallContent';
import { useSessionExit } from '../useReturnToSession';

interface SessionFrameProps {
  /** Null until the session runs on this device. */
  inCall: (Omit<TavunCallContentProps, 'isTherapistFlow' | 'onLost'> & { bookingData: Booking }) | null;
  /** Shown until then. */
  children: ReactNode;
}

/** What the three call screens of therapy have in common. */
export function SessionFrame({ inCall, children }: SessionFrameProps) {
  const call = inCall?.call;
  const exit = useSessionExit();

  // Leaving ends nothing: the session can be rejoined. But no camera may outlive its screen.
  useEffect(() => {
    if (!call) return undefined;
    return () => void leaveCall(call);
  }, [call]);

  // The screen may have spent coins: wallet, offers and lists refresh.
  useEffect(() => () => AppEventEmitter.emit(EventEmitterEvents.CALL_SCREEN_UNMOUNTED), []);

  if (!inCall) return children;
  return (
    <CallScope call={inCall.call}>
      <TavunCallContent {...inCall} isTherapistFlow onLost={() => exit(inCall.bookingData)} />
    </CallScope>
  );
}
