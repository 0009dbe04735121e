import { logGenericEvent } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { BOOKING_ENDED_BY, BOOKING_STATUS } from '@/constants/enums';
import { isCancellation, logError } from '@/core/errors';
import type { Call } from '@/platform/kits/videoService/contract';
import type { Booking, EndedBy } from './booking';
import type { BookingService, StatusUpdate } from './bookingRequests';
import { endForGood } from './endCall';

export const THERAPY_LABEL = { label: AnalyticsConstants.THERAPIST_CUSTOMER_CALL_FLOW };

export const labelOf = (call: Call) => (call.state.getState().custom.isTherapistCall ? THERAPY_LABEL : null);

export type StatusSender = ReturnType<typeof createStatusSender>;

/**
 * All updates of one booking go through here: it gets one end status at most, and nothing after that. They outlive
 * their screen, and never fail. An end goes on until the server has answered it, so people wait for it only
 * `waitBriefly`.
 */
export function createStatusSender(service: Pick<BookingService, 'patchBooking'>, booking: Booking) {
  let running: AbortController | undefined;
  let ending: Promise<unknown> | undefined;

  async function send(update: StatusUpdate) {
    // An earlier "ongoing" that is still being retried would open a finished booking again.
    running?.abort();
    running = new AbortController();
    try {
      return await service.patchBooking(booking, update, running.signal);
    } catch (error) {
      if (!isCancellation(error)) logError('Error updating the booking:', error);
      return null;
    }
  }

  return {
    /** The acceptance, and the heartbeats after it. */
    ongoing: async () => (ending ? null : send({ status: BOOKING_STATUS.ONGOING })),
    async end(update: StatusUpdate): Promise<void> {
      await (ending ??= send(update));
    },
  };
}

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
