import { BOOKING_STATUS, BOOKING_TYPE } from '@/constants/enums';
import { isHost } from './person';
import type { HostPerson, Medium, Person, World } from './types';

/** One attempt to call a host. Times are ISO texts. */
export interface BookingRecord {
  id: number;
  /** Profile ids. */
  customerId: number;
  hostId: number;
  /** `BOOKING_TYPE`: 3 once an audio call has been switched to video. */
  type: 1 | 2 | 3;
  source: number;
  source_booking: number | null;
  /** `BOOKING_STATUS`. A host has missed those that end as 3, not picked. */
  status: number;
  ended_by: number | null;
  booked_at: string;
  /** How long each medium has been talked, and paid for. */
  seconds: Record<Medium, number>;
  /** What the customer has paid so far, gifts included. */
  coins: number;
  gifts: number;
  /** What the host has earned, in rupees. */
  earnings: number;
}

export function peopleOf(world: World, { customerId, hostId }: BookingRecord) {
  const find = (id: number) => world.people.find((person) => person.id === id);
  return { customer: find(customerId)!, host: find(hostId) as HostPerson };
}

/** Newest first. */
export const finishedCallsOf = ({ bookings }: World, me: Person) =>
  bookings
    .filter(({ customerId, hostId, status }) => {
      const isMine = (isHost(me) ? hostId : customerId) === me.id;
      return isMine && status === BOOKING_STATUS.FINISHED;
    })
    .sort((a, b) => Date.parse(b.booked_at) - Date.parse(a.booked_at) || b.id - a.id);

export const mediumOf = (type: number): Medium => (type === BOOKING_TYPE.AUDIO ? 'audio' : 'video');

/** "3m 20s", as the server words it. */
export function lengthText(seconds: number) {
  const whole = Math.round(seconds);
  const parts = [whole >= 60 && `${Math.floor(whole / 60)}m`, (whole < 60 || whole % 60) && `${whole % 60}s`];
  return parts.filter(Boolean).join(' ');
}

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
