import { useEffect, useEffectEvent, useState } from 'react';
import {
  revertDeviceMetricsToGlobalMode,
  switchDeviceMetricsToCallMode,
} from '@/analytics/deviceHealth/deviceMetrics';
import { FirebasePerfConstants, stopTrace } from '@/analytics/traces';
import type { CallState } from '@/platform/kits/videoService/contract';
import type { BookingId } from '../booking';
import { useCall } from '../CallScope';

const isJoined = ({ callingState }: CallState) => callingState === 'joined';
const isShared = (state: CallState) => isJoined(state) && state.remoteParticipants.length > 0;

function useHasBeen(isSo: (state: CallState) => boolean): boolean {
  const { state } = useCall();
  const [hasBeen, setHasBeen] = useState(() => isSo(state.getState()));
  // Heard, not drawn: a connection that is lost at once would go unseen, and nobody would watch the call.
  useEffect(() => {
    const note = (now: CallState) => isSo(now) && setHasBeen(true);
    note(state.getState());
    return state.subscribe(note);
  }, [state, isSo]);
  return hasBeen;
}

/** Whether both members have ever been in the call at once. Both phones see that in the same moment. */
export const useHasBegun = () => useHasBeen(isShared);

/** Whether the call has ever been joined. */
export function useFirstJoin(bookingId: BookingId | undefined): boolean {
  const hasJoined = useHasBeen(isJoined);

  const measure = useEffectEvent(() => {
    void stopTrace({ traceName: FirebasePerfConstants.STREAM_CALL_ACCEPTED_TO_JOINED });
    if (bookingId) void switchDeviceMetricsToCallMode({ id: String(bookingId) });
  });
  useEffect(() => {
    if (!hasJoined) return undefined;
    measure();
    return () => void revertDeviceMetricsToGlobalMode();
  }, [hasJoined]);

  return hasJoined;
}
