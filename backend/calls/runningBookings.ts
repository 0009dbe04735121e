import { BOOKING_ENDED_BY, BOOKING_STATUS } from '@/constants/enums';
import type { Room } from '@/platform/kits/videoService/hub/frames';
import { refuse, type Env } from '../http/context';
import { mediumOf, peopleOf, secondsFor, talk } from '../world/bookings';
import type { BookingRecord } from '../world/calls';
import type { Order } from '../world/payments';
import { streamIdOf } from '../world/person';
import type { Person, World } from '../world/types';

type Parts = Pick<Env['Variables'], 'world' | 'sockets' | 'callHub'>;

/** Long enough for the app to have stored the balance that the validation answered. */
const RECHARGE_NEWS_AFTER_MS = 700;

export function bookingOf(world: World, me: Person, id: unknown): BookingRecord {
  const booking = world.bookings.find((candidate) => String(candidate.id) === String(id));
  if (!booking) refuse(404, 'There is no such booking');
  if (booking.customerId !== me.id && booking.hostId !== me.id) refuse(403, 'This belongs to somebody else');
  return booking;
}

const unpaidSeconds = ({ calls }: World, { id }: BookingRecord, until = Date.now()) =>
  Math.max(Math.ceil((until - (calls.paidUntil.get(id) ?? until)) / 1000), 0);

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

/**
 * A caller whose app has died sends no end status, and pays until then. If the host's has died too, nobody ends the
 * call.
 */
export function closeDesertedCalls(parts: Parts) {
  const { world, callHub } = parts;
  const callerLeftAt = new WeakMap<Room, number>();

  callHub.onNews((room, { what, by }) => {
    const booking = world.bookings.find(({ id }) => String(id) === room.id);
    if (booking?.status !== BOOKING_STATUS.ONGOING) return;
    if (what === 'came' && by === room.creator) callerLeftAt.delete(room);
    if (what === 'went') {
      if (by === room.creator) callerLeftAt.set(room, Date.now());
      setTimeout(() => {
        if (room.seats.length === 0 && world.bookings.includes(booking))
          callHub.act(room, by, { step: 'end' });
      }, world.calls.settings.participant_rejoin_waiting_timeout_ms).unref();
    }
    if (what !== 'over') return;
    keepHostBusy(parts, booking, null);
    const leftAt = callerLeftAt.get(room);
    if (leftAt === undefined) return;
    settle(world, booking, unpaidSeconds(world, booking, leftAt));
    Object.assign(booking, { status: BOOKING_STATUS.FINISHED, ended_by: BOOKING_ENDED_BY.SYSTEM });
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
