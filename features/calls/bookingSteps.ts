import { logGenericEvent } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { BOOKING_ENDED_BY, BOOKING_STATUS } from '@/constants/enums';
import type { Call } from '@/platform/kits/videoService/contract';
import type { Booking, EndedBy } from './booking';
import { endForGood } from './endCall';
import type { StatusSender } from './statusSender';

export const THERAPY_LABEL = { label: AnalyticsConstants.THERAPIST_CUSTOMER_CALL_FLOW };

export const labelOf = (call: Call) => (call.state.getState().custom.isTherapistCall ? THERAPY_LABEL : null);

/** Gives up a booking that nobody has accepted. It goes on by itself. */
export function cancelBooking(booking: Booking, statuses: StatusSender): void {
  logGenericEvent(AnalyticsConstants.HANDLE_BOOKING_CANCEL, { booking_id: booking.id, call_accepted: false });
  void statuses.end({ status: BOOKING_STATUS.CANCELLED, ended_by: BOOKING_ENDED_BY.CUSTOMER });
}

/** Ends a running call for both, and its booking, however long that takes. Never fails. */
export async function endForBoth(
  call: Call | undefined,
  statuses: StatusSender,
  endedBy: EndedBy,
): Promise<void> {
  await Promise.all([
    call && endForGood(call),
    statuses.end({ status: BOOKING_STATUS.FINISHED, ended_by: endedBy }),
  ]);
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
  await endForBoth(call, statuses, endedBy);
}
