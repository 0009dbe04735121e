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

/** Whether the call has ever been joined. */
export function useFirstJoin(bookingId: BookingId | undefined): boolean {
  const { state } = useCall();
  const [hasJoined, setJoined] = useState(() => isJoined(state.getState()));
  // Heard, not drawn: a connection that is lost at once would go unseen, and nobody would watch the call.
  useEffect(() => {
    const note = (now: CallState) => isJoined(now) && setJoined(true);
    note(state.getState());
    return state.subscribe(note);
  }, [state]);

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
