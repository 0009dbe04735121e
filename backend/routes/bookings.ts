import { BOOKING_STATUS, BOOKING_TYPE, SwitchBookingRequestStatus as Switch } from '@/constants/enums';
import { bookingOf, keepHostBusy, sayOnCall, settle } from '../calls/runningBookings';
import { answer, createRoutes, numbersIn, readBody, refuse, signedIn } from '../http/context';
import { blockedStatus } from '../world/blocks';
import { mediumOf, peopleOf, priceOf, secondsFor } from '../world/bookings';
import type { BookingRecord, Calls } from '../world/calls';
import { isBanned } from '../world/discipline';
import { isHost, isTherapist, streamIdOf } from '../world/person';
import { catalogue } from '../world/shop';
import type { Person, World } from '../world/types';
import { feedCard } from './feed';

const { SCHEDULED, ONGOING, REJECTED } = BOOKING_STATUS;

/** Who takes no video calls isn't asked to turn one into a video call. */
const withoutSwitch = (settings: Calls['settings']): Calls['settings'] => ({
  ...settings,
  audio_to_video: { ...settings.audio_to_video, enable: false },
});

function bookingAnswer(world: World, booking: BookingRecord) {
  const { id, type, source, source_booking, status, ended_by } = booking;
  const { customer, host } = peopleOf(world, booking);
  const { call_timer, auto_cancel_timeout_ms, incoming_call_timeout_ms, settings } = world.calls;
  const { audio_price, video_price } = host.host.tier;
  return {
    id,
    type,
    source,
    source_booking,
    status,
    ended_by,
    auto_cancel_timeout_ms,
    incoming_call_timeout_ms,
    settings: host.host.sessions.video ? settings : withoutSwitch(settings),
    is_expert_found: true,
    expert: feedCard(host),
    session_id: host.host.sessions[mediumOf(type)]?.id,
    country: customer.country,
    call_timer: call_timer ?? secondsFor(customer.wallet.balance, host, mediumOf(type)),
    price_configuration: { audio_price_per_minute: audio_price, video_price_per_minute: video_price },
    send_back_params: null,
  };
}

export const bookings = createRoutes()
  .post('/bookings/bookings/', signedIn, async (c) => {
    const { world, me, callHub } = c.var;
    const { expert, type, source, source_booking, exclude_experts } = await readBody(c);
    if (type !== BOOKING_TYPE.AUDIO && type !== BOOKING_TYPE.VIDEO) refuse(400, 'type must be 1 or 2');
    const excluded = numbersIn(exclude_experts);
    const medium = mediumOf(type);

    const hosts = world.people.filter(isHost).filter((person) => !isTherapist(person) && person !== me);
    const isReachable = (person: Person) => Number(callHub.isReachable(streamIdOf(person)));
    const everybody = hosts.toSorted((a, b) => isReachable(b) - isReachable(a)).map(({ id }) => id);
    const host = (expert == null ? (world.calls.searchOrder ?? everybody) : [Number(expert)])
      .flatMap((id) => (excluded.includes(id) ? [] : hosts.filter((person) => person.id === id)))
      .filter((person) => blockedStatus(world, me, person) === -1 && !isBanned(person))
      .find((person) => !person.host.is_busy && person.host.sessions[medium]?.is_available);
    if (!host) return answer(c, { is_expert_found: false, send_back_params: { wanted: expert ?? null } });
    if (me.wallet.balance < priceOf(host, medium)) refuse(400, 'You do not have enough coins for this call');

    const booking: BookingRecord = {
      id: Math.max(9000, ...world.bookings.map(({ id }) => id)) + 1,
      customerId: me.id,
      hostId: host.id,
      type,
      source: Number(source),
      source_booking: source_booking == null ? null : Number(source_booking),
      status: SCHEDULED,
      ended_by: null,
      booked_at: new Date().toISOString(),
      seconds: { audio: 0, video: 0 },
      coins: 0,
      gifts: 0,
      earnings: 0,
    };
    world.bookings.push(booking);
    return answer(c, bookingAnswer(world, booking));
  })

  .patch('/bookings/bookings/:id/', signedIn, async (c) => {
    const { world, me } = c.var;
    const { status, ended_by } = await readBody(c);
    const booking = bookingOf(world, me, c.req.param('id'));
    if (booking.customerId !== me.id) refuse(403, 'Only the caller updates a booking');
    if (typeof status !== 'number' || status < ONGOING || status > REJECTED) refuse(400, 'No such status');

    // The first end status holds: one that is repeated, or a late heartbeat, changes nothing.
    const before = booking.status;
    if (before === SCHEDULED || before === ONGOING) {
      Object.assign(booking, { status, ended_by: ended_by ?? null });
      if (before === ONGOING) settle(world, booking, status === ONGOING ? 60 : undefined);
      if (before === ONGOING && status !== ONGOING) keepHostBusy(c.var, booking, null);
      if (before === SCHEDULED && status === ONGOING) {
        world.calls.paidUntil.set(booking.id, Date.now());
        keepHostBusy(c.var, booking, bookingAnswer(world, booking).call_timer);
      }
    }
    return answer(c, { ...bookingAnswer(world, booking), balance: me.wallet.balance });
  })

  .post('/bookings/:id/request/', signedIn, (c) => {
    const { world, me } = c.var;
    const booking = bookingOf(world, me, c.req.param('id'));
    if (booking.status !== ONGOING || booking.type !== BOOKING_TYPE.AUDIO) {
      refuse(400, 'Only a running audio call can be switched');
    }
    const { switchRequests, settings } = world.calls;
    const { customer } = peopleOf(world, booking);
    const id = 301 + switchRequests.length;
    switchRequests.push({ id, bookingId: booking.id, status: Switch.REQUESTED });
    const isShort = customer.wallet.balance < settings.audio_to_video.minimum_balance_required;
    sayOnCall(c.var, booking, me, {
      type: 'mivo.call_type_switch_request',
      booking_request_id: id,
      display_recharge_flow: isShort && me !== customer,
    });
    return answer(c, { booking_request_id: id });
  })

  .patch('/bookings/:id/request/:request/', signedIn, async (c) => {
    const { world, me, callHub } = c.var;
    const { status } = await readBody(c);
    const booking = bookingOf(world, me, c.req.param('id'));
    const request = world.calls.switchRequests.find(({ id }) => String(id) === c.req.param('request'));
    if (request?.bookingId !== booking.id) refuse(404, 'There is no such request');
    const outcomes: unknown[] = [Switch.ACCEPTED, Switch.DID_NOT_PICK, Switch.CANCELLED, Switch.REJECTED];
    if (!outcomes.includes(status)) refuse(400, 'No such status');
    if (request.status !== Switch.REQUESTED) return answer(c, request);

    request.status = Number(status);
    const callback: Record<string, unknown> = { type: 'mivo.call_type_switch_callback', status };
    const room = callHub.findRoom(booking.id);
    if (status === Switch.ACCEPTED && room && booking.status === ONGOING && !room.hasPictures) {
      const { host } = peopleOf(world, booking);
      settle(world, booking);
      booking.type = BOOKING_TYPE.AUDIO_TO_VIDEO;
      room.hasPictures = true;
      callback.timer_multiplier = priceOf(host, 'audio') / priceOf(host, 'video');
      callback.booking_details = { type: booking.type, status: booking.status };
    }
    sayOnCall(c.var, booking, me, callback);
    return answer(c, request);
  })

  .get('/wallets/recharge-packages/in-call/', signedIn, (c) => {
    const booking = bookingOf(c.var.world, c.var.me, c.req.query('booking_id'));
    const { host } = peopleOf(c.var.world, booking);
    const packages = catalogue.slice(1, 5).map((offered, index) => {
      const coins = offered.coins + (offered.offer?.additional_coins ?? 0);
      const minutes = Math.floor(secondsFor(coins, host, mediumOf(booking.type)) / 60);
      return { ...offered, default: index === 1, duration_info: `${minutes} min` };
    });
    return answer(c, { packages });
  })

  .post('/bookings/face-detection/', signedIn, async (c) => {
    const { event_type } = await readBody(c);
    if (event_type !== 0 && event_type !== 1) refuse(400, 'event_type must be 0 or 1');
    return answer(c, { event_type });
  });
