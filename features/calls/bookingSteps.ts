import { logGenericEvent } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { BOOKING_ENDED_BY, BOOKING_STATUS } from '@/constants/enums';
import { attempt } from '@/core/errors';
import type { Call } from '@/platform/kits/videoService/contract';
import type { Booking, EndedBy } from './booking';
import type { StatusUpdate } from './bookingRequests';
import { endCall } from './endCall';
import type { StatusSender } from './statusSender';

export interface Ring {
  call: Call;
  /** Answers whether the video service has heard of it. */
  stopRinging: () => Promise<boolean>;
}

export const THERAPY_LABEL = { label: AnalyticsConstants.THERAPIST_CUSTOMER_CALL_FLOW };

export const labelOf = (call: Call) => (call.state.getState().custom.isTherapistCall ? THERAPY_LABEL : null);

/** Gives up a booking that nobody has accepted, and its ring. It goes on by itself. */
export function cancelBooking(booking: Booking, statuses: StatusSender, ring?: Ring): void {
  logGenericEvent(AnalyticsConstants.HANDLE_BOOKING_CANCEL, { booking_id: booking.id, call_accepted: false });
  const update = { status: BOOKING_STATUS.CANCELLED, ended_by: BOOKING_ENDED_BY.CUSTOMER };
  void endForBoth(ring?.call, statuses, update, ring?.stopRinging);
}

/** Ends a call for both, and its booking, however long that takes. Never fails. */
export async function endForBoth(
  call: Call | undefined,
  statuses: StatusSender,
  update: StatusUpdate,
  end: (call: Call) => Promise<boolean> = endCall,
): Promise<void> {
  const [isOver] = await Promise.all([call && end(call), statuses.end(update)]);
  // The network is back, and the other phone would ring on, or a therapist wait until her time is up.
  if (call && !isOver) await attempt('Error ending the call late:', () => call.endCall());
}

/** The end of a call that this phone is in. Never fails. */
export async function handleBookingFinished(
  booking: Booking,
  call: Call,
  statuses: StatusSender,
  endedBy: EndedBy,
): Promise<void> {
  logGenericEvent(AnalyticsConstants.HANDLE_BOOKING_FINISHED, {
    booking_id: booking.id,
    user_id: call.currentUserId,
    ended_by: endedBy,
    screen_name: AnalyticsConstants.CALL_SCREEN,
    ...labelOf(call),
  });
  await endForBoth(call, statuses, { status: BOOKING_STATUS.FINISHED, ended_by: endedBy });
}
