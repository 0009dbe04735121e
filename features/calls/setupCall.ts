import { logGenericEvent } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { attempt, describeError, recordError } from '@/core/errors';
import { numberOf, textOf } from '@/core/utils/values';
import { withinTime } from '@/core/utils/withinTime';
import type { Call, RingOptions } from '@/platform/kits/videoService/contract';
import type { Booking, CallCustomData } from './booking';
import { BOOKING_WAIT_MS } from './endCall';
import { ringTime } from './ringTime';

const USUAL_WAIT_MS = 30_000;
const USUAL_INACTIVITY_SECONDS = 900;

export function ringOptionsOf(booking: Booking, callerId: string, isTherapistCall: boolean): RingOptions {
  const { settings } = booking;
  const custom: CallCustomData = {
    timer: numberOf(booking.call_timer) ?? 0,
    participant_rejoin_waiting_timeout_ms: settings?.participant_rejoin_waiting_timeout_ms || USUAL_WAIT_MS,
    participant_offline_waiting_timeout_ms: settings?.participant_offline_waiting_timeout_ms || USUAL_WAIT_MS,
    bookingDetails: booking,
    isTherapistCall,
  };
  return {
    memberIds: [callerId, textOf(booking.expert?.stream_id) ?? ''],
    custom,
    autoCancelTimeoutMs: ringTime(booking.auto_cancel_timeout_ms),
    incomingCallTimeoutMs: ringTime(booking.incoming_call_timeout_ms),
    ...(isTherapistCall && {
      inactivityTimeoutSeconds: settings?.inactivity_timeout_seconds ?? USUAL_INACTIVITY_SECONDS,
    }),
  };
}

export const messageOf = (error: unknown) => textOf((error as Error | undefined)?.message) || 'Unknown error';

export function reportCallFailure(error: unknown, details: Record<string, unknown>): void {
  logGenericEvent(AnalyticsConstants.ERROR_IN_CALL_CREATION, {
    error_message: messageOf(error),
    error: describeError(error),
    ...details,
  });
  recordError(error);
}

/** Creates the call, which rings the host. If that fails, it answers with what the booking should note of it. */
export async function setupCall(call: Call, options: RingOptions): Promise<Record<string, unknown> | null> {
  const [streamId, expertId] = options.memberIds;
  const creation = call.ring(options);
  try {
    await withinTime(BOOKING_WAIT_MS, () => creation);
    return null;
  } catch (error) {
    // We have stopped waiting for it, so if it does come, it rings for nobody.
    void creation.then(
      () => attempt('Error ending a late call:', () => call.endCall()),
      () => {},
    );
    reportCallFailure(error, { call: `${call.type}:${call.id}`, stream_id: streamId, host_id: expertId });
    return { error: messageOf(error), streamId, expertId };
  }
}
