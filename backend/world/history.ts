/*
 * Fills a world with finished and missed calls, then with payments, support tickets and therapy
 * sessions that belong to the same few people. Call records go straight into world.bookings, so
 * wallets stay as they were. The calls have to exist before the tickets are added, because the
 * tickets refer to calls already recorded.
 */
import { BOOKING_ENDED_BY, BOOKING_SOURCE, BOOKING_STATUS, BOOKING_TYPE } from '@/constants/enums';
import { addAppointment } from './appointments';
import type { BookingRecord } from './calls';
import { cast } from './cast';
import { minutesFromNow } from './times';
import { addPastMoney } from './pastMoney';
import { addPastTickets } from './pastTickets';
import { isHost, isTherapist } from './person';
import { hasPractice } from './therapists';
import type { HostPerson, Person, World } from './types';

export interface PastCall {
  minutesAgo?: number;
  /** Seconds. With both, the call was switched to video. */
  audio?: number;
  video?: number;
  /** The host did not pick up; the seconds only say which kind of call it was. */
  isMissed?: boolean;
  gifts?: number;
}

/** Only the record of a call that is over: no balance changes. */
export function addPastCall(world: World, customer: Person, { id, host }: HostPerson, call: PastCall = {}) {
  const { minutesAgo = 0, video = 0, audio = video ? 0 : 300, isMissed = false, gifts = 0 } = call;
  // A missed call keeps its kind through `video` and `audio` below, but its stored seconds are
  // zero, so coins and earnings come out as zero too.
  const seconds = isMissed ? { audio: 0, video: 0 } : { audio, video };
  // Each started minute counts in full, separately for audio and video: 8 s of audio and 908 s of
  // video make 1 and 16 minutes, or 490 coins at 10 and 30 a minute. A missing price counts as 0.
  const worth = (audioPrice = 0, videoPrice = 0) =>
    Math.ceil(seconds.audio / 60) * audioPrice + Math.ceil(seconds.video / 60) * videoPrice;

  const booking: BookingRecord = {
    id: Math.max(0, ...world.bookings.map((earlier) => earlier.id)) + 1,
    customerId: customer.id,
    hostId: id,
    type: !video ? BOOKING_TYPE.AUDIO : audio ? BOOKING_TYPE.AUDIO_TO_VIDEO : BOOKING_TYPE.VIDEO,
    source: BOOKING_SOURCE.FEED,
    source_booking: null,
    status: isMissed ? BOOKING_STATUS.DID_NOT_PICK : BOOKING_STATUS.FINISHED,
    ended_by: isMissed ? null : BOOKING_ENDED_BY.CUSTOMER,
    booked_at: minutesFromNow(-minutesAgo),
    seconds,
    coins: worth(host.sessions.audio?.coins_per_minute, host.sessions.video?.coins_per_minute),
    gifts,
    earnings: worth(host.tier.audio_price, host.tier.video_price),
  };
  world.bookings.push(booking);
  return booking;
}

const DAY = 24 * 60;

/** A fortnight of calls and sessions among the cast, so that their lists have something to show. */
export function addHistory(world: World) {
  // The cast must already be in world.people, as the `!` hides a failed lookup.
  const person = (role: keyof typeof cast) => world.people.find(({ id }) => id === cast[role].id)!;
  const callers = [person('customer'), person('neverRecharged'), person('chatOff')];
  const hosts = world.people.filter(isHost).filter((host) => !isTherapist(host));
  const [first, second] = hosts as [HostPerson, HostPerson];

  for (let turn = 0; turn < 24; turn++) {
    // The gaps widen with the square of the turn: 35 minutes ago, then 68, then 167, up to about
    // twelve days for turn 23.
    const minutesAgo = 35 + turn * turn * 33;
    const length = 95 + ((turn * 271) % 1100);
    const audio = { audio: length };
    // Four kinds against three callers: within twelve turns each caller has had every kind with
    // the first host.
    const talk = [audio, { video: length }, audio, { audio: length % 300, video: length }][turn % 4];
    const other = hosts[(turn * 7 + 2) % hosts.length]!;
    addPastCall(world, callers[turn % 3]!, first, { ...talk, minutesAgo });
    addPastCall(world, person('customer'), other, {
      ...(other.host.sessions.video ? talk : audio),
      minutesAgo: minutesAgo + 50,
    });
    if (turn % 6 === 1) addPastCall(world, callers[1]!, second, { ...audio, minutesAgo: minutesAgo + 90 });
  }
  // Odd turns pass one second of video, which only makes the missed call a video call.
  for (const [turn, minutesAgo] of [20, 75, 160, DAY + 40].entries())
    addPastCall(world, callers[turn % 3]!, first, { isMissed: true, video: turn % 2, minutesAgo });

  addPastMoney(world, first, callers[0]!);
  addPastTickets(world, callers[0]!);

  const therapist = person('therapist');
  // Has to stay last: without a practice the function ends here, and the sessions below need its
  // length.
  if (!hasPractice(therapist)) return;
  for (const [turn, minutesAgo] of [DAY, 3 * DAY, 8 * DAY].entries()) {
    addAppointment(world, callers[turn % 2]!, therapist, {
      status: BOOKING_STATUS.FINISHED,
      ended_by: BOOKING_ENDED_BY.SYSTEM,
      created_on: minutesFromNow(-minutesAgo),
      ended_on: minutesFromNow(therapist.practice.minutes - minutesAgo),
    });
  }
}
