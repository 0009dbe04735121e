import { BOOKING_STATUS } from '@/constants/enums';
import { isCancellation, logError } from '@/core/errors';
import type { Booking } from './booking';
import type { BookingService, StatusUpdate } from './bookingRequests';

export type StatusSender = ReturnType<typeof createStatusSender>;

/**
 * All updates of one booking go through here: it gets one end status at most, and nothing after that. They outlive
 * their screen, and never fail. An end goes on until the server has answered it, so people wait for it only
 * `forAMoment`.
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
    ongoing: async (kind?: Pick<StatusUpdate, 'isHeartbeat'>) =>
      ending ? null : send({ status: BOOKING_STATUS.ONGOING, ...kind }),
    async end(update: StatusUpdate): Promise<void> {
      await (ending ??= send(update));
    },
  };
}
