import { BOOKING_ENDED_BY, BOOKING_STATUS } from '@/constants/enums';
import type { Room } from '@/platform/kits/videoService/hub/frames';
import { refuse, type Env } from '../http/context';
import { mediumOf, peopleOf, secondsFor, talk, type BookingRecord } from '../world/bookings';
import type { Order } from '../world/payments';
import type { Person, World } from '../world/types';
import { streamIdOf } from './rooms';

type Parts = Pick<Env['Variables'], 'world' | 'sockets' | 'callHub'>;

/** Long enough for the app to have stored the balance that the validation answered. */
const RECHARGE_NEWS_AFTER_MS = 700;
/** A caller's app reports the end itself, right after the call. */
const END_STATUS_WITHIN_MS = 3000;

export function bookingOf(world: World, me: Person, id: unknown): BookingRecord {
  const booking = world.bookings.find((candidate) => String(candidate.id) === String(id));
  if (!booking) refuse(404, 'There is no such booking');
  if (booking.customerId !== me.id && booking.hostId !== me.id) refuse(403, 'This belongs to somebody else');
  return booking;
}

const unpaidSeconds = ({ calls }: World, { id }: BookingRecord) =>
  Math.ceil((Date.now() - (calls.paidUntil.get(id) ?? Date.now())) / 1000);

/** Charges what was talked since the last time. A heartbeat stands for its minute, whatever a test's clock did. */
export function settle(world: World, booking: BookingRecord, seconds = unpaidSeconds(world, booking)) {
  talk(world, booking, seconds);
  world.calls.paidUntil.set(booking.id, Date.now());
}

/** Null frees the host. */
export function keepHostBusy({ world, sockets }: Parts, booking: BookingRecord, seconds: number | null) {
  const { host } = peopleOf(world, booking);
  const busy_till = seconds === null ? null : new Date(Date.now() + seconds * 1000).toISOString();
  sockets.announcing(host, () => Object.assign(host.host, { is_busy: seconds !== null, busy_till }));
}

/** A caller whose app has died sends no end status: the host is free at once, and the call soon counts as finished. */
export function closeEndedCalls(parts: Parts) {
  const { world, callHub } = parts;
  const runningBookingOf = ({ id }: Room) =>
    world.bookings.find((booking) => String(booking.id) === id && booking.status === BOOKING_STATUS.ONGOING);

  callHub.onOver((room) => {
    const booking = runningBookingOf(room);
    if (!booking) return;
    keepHostBusy(parts, booking, null);
    const unpaid = unpaidSeconds(world, booking);
    setTimeout(() => {
      if (runningBookingOf(room) !== booking) return;
      settle(world, booking, unpaid);
      Object.assign(booking, { status: BOOKING_STATUS.FINISHED, ended_by: BOOKING_ENDED_BY.SYSTEM });
    }, END_STATUS_WITHIN_MS).unref();
  });
}

/** A custom event on the booking's call, if that still runs. */
export function sayOnCall(
  { callHub }: Parts,
  booking: BookingRecord,
  by: Person,
  custom: Record<string, unknown>,
) {
  const room = callHub.findRoom(booking.id);
  if (room && !room.isOver) callHub.act(room, streamIdOf(by), { step: 'sendCustomEvent', custom });
}

export function announceRecharge(parts: Parts, order: Order, bookingId: unknown) {
  const booking = parts.world.bookings.find(({ id }) => id === bookingId);
  if (booking?.customerId !== order.personId) return;
  const { customer, host } = peopleOf(parts.world, booking);
  const custom = {
    type: 'mivo.in_call_recharge_success',
    source: order.source,
    increment_timer_by: secondsFor(order.coins, host, mediumOf(booking.type)),
  };
  setTimeout(() => sayOnCall(parts, booking, customer, custom), RECHARGE_NEWS_AFTER_MS).unref();
}
