import { BOOKING_STATUS, BOOKING_TYPE } from '@/constants/enums';
import { isHost, personWith } from './person';
import type { BookingRecord, Medium } from './calls';
import { lengthText, newestFirst } from './times';
import type { HostPerson, Person, World } from './types';

export function peopleOf(world: World, { customerId, hostId }: BookingRecord) {
  return { customer: personWith(world, customerId)!, host: personWith(world, hostId) as HostPerson };
}

export const finishedCallsOf = ({ bookings }: World, me: Person) =>
  bookings
    .filter(({ customerId, hostId, status }) => {
      const isMine = (isHost(me) ? hostId : customerId) === me.id;
      return isMine && status === BOOKING_STATUS.FINISHED;
    })
    .sort(newestFirst('booked_at'));

export const mediumOf = (type: number): Medium => (type === BOOKING_TYPE.AUDIO ? 'audio' : 'video');

/** Each medium's, once a call has been switched to video. */
export const durationOf = ({ type, seconds: { audio, video } }: BookingRecord) =>
  type === BOOKING_TYPE.AUDIO_TO_VIDEO
    ? { audio: lengthText(audio), video: lengthText(video) }
    : lengthText(audio + video);

/** Coins per minute. The usual price, where the host doesn't offer the medium. */
export const priceOf = ({ host }: HostPerson, medium: Medium) =>
  host.sessions[medium]?.coins_per_minute ?? 30;

export const secondsFor = (coins: number, host: HostPerson, medium: Medium) =>
  Math.floor((coins * 60) / priceOf(host, medium));

export function spend(booking: BookingRecord, { wallet }: Person, coins: number) {
  const paid = Math.min(coins, wallet.balance);
  wallet.balance -= paid;
  booking.coins += paid;
}

/** Books these seconds in the call's present medium: the customer pays, and the host earns. */
export function talk(world: World, booking: BookingRecord, seconds: number) {
  const { customer, host } = peopleOf(world, booking);
  const medium = mediumOf(booking.type);
  const earned = Math.ceil((seconds * host.host.tier[`${medium}_price`]) / 60);
  booking.seconds[medium] += seconds;
  booking.earnings += earned;
  host.host.balance += earned;
  spend(booking, customer, Math.ceil((seconds * priceOf(host, medium)) / 60));
}
