import { useEffect, useEffectEvent, useState } from 'react';
import { switchDeviceMetricsToCallMode } from '@/analytics/deviceHealth/deviceMetrics';
import { FirebasePerfConstants, stopTrace } from '@/analytics/traces';
import type { BookingId } from '../booking';
import { useCallState } from '../CallScope';

/** Whether the call has ever been joined. */
export function useFirstJoin(bookingId: BookingId | undefined): boolean {
  const [hasJoined, setJoined] = useState(false);
  // Once it is true, the calling state redraws nothing here.
  const isFirstJoin = useCallState((state) => !hasJoined && state.callingState === 'joined');
  if (isFirstJoin) setJoined(true);

  const measure = useEffectEvent(() => {
    void stopTrace({ traceName: FirebasePerfConstants.STREAM_CALL_ACCEPTED_TO_JOINED });
    if (bookingId) void switchDeviceMetricsToCallMode({ id: String(bookingId) });
  });
  useEffect(() => {
    if (hasJoined) measure();
  }, [hasJoined]);

  return hasJoined;
}
