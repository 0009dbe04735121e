import { BOOKING_STATUS } from '@/constants/enums';
import { refuse, type Env } from '../http/context';
import { mediumOf, peopleOf, secondsFor, talk, type BookingRecord } from '../world/bookings';
import type { Order } from '../world/payments';
import type { Person, World } from '../world/types';
import { streamIdOf } from './rooms';

type Parts = Pick<Env['Variables'], 'world' | 'sockets' | 'callHub'>;

/** Long enough for the app to have stored the balance that the validation answered. */
const RECHARGE_NEWS_AFTER_MS = 700;

export function bookingOf(world: World, me: Person, id: unknown): BookingRecord {
  const booking = world.bookings.find((candidate) => String(candidate.id) === String(id));
  if (!booking) refuse(404, 'There is no such booking');
  if (booking.customerId !== me.id && booking.hostId !== me.id) refuse(403, 'This belongs to somebody else');
  return booking;
}

/** Charges what was talked since the last time. A heartbeat stands for its minute, whatever a test's clock did. */
export function settle(world: World, booking: BookingRecord, seconds?: number) {
  const { paidUntil } = world.calls;
  const elapsed = Math.ceil((Date.now() - (paidUntil.get(booking.id) ?? Date.now())) / 1000);
  talk(world, booking, seconds ?? elapsed);
  paidUntil.set(booking.id, Date.now());
}

/** Null frees the host. */
export function keepHostBusy({ world, sockets }: Parts, booking: BookingRecord, seconds: number | null) {
  const { host } = peopleOf(world, booking);
  const busy_till = seconds === null ? null : new Date(Date.now() + seconds * 1000).toISOString();
  sockets.announcing(host, () => Object.assign(host.host, { is_busy: seconds !== null, busy_till }));
}

/** A caller whose app has died sends no end status, and the host must not stay busy for that. */
export function freeHostsOfEndedCalls(parts: Parts) {
  parts.callHub.onOver((room) => {
    const booking = parts.world.bookings.find(({ id }) => String(id) === room.id);
    if (booking?.status === BOOKING_STATUS.ONGOING) keepHostBusy(parts, booking, null);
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
