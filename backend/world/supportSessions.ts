import { BOOKING_TYPE } from '@/constants/enums';
import { channelsOf, peerOf } from '../chat/channels';
import { durationOf, peopleOf } from './bookings';
import type { BookingRecord } from './calls';
import { isHost } from './person';
import { ticketDetail } from './tickets';
import { dayText, lengthText, newestFirst } from './times';
import type { Person, World } from './types';

const TYPES = {
  [BOOKING_TYPE.AUDIO]: 'Audio',
  [BOOKING_TYPE.VIDEO]: 'Video',
  [BOOKING_TYPE.AUDIO_TO_VIDEO]: 'Audio_to_video',
};

const shortPerson = ({ id, name, profile_pic }: Person) => ({ id, name, thumb_url: profile_pic });

/** Each side is told of the other. */
const others = (me: Person, other: Person) => ({ [isHost(me) ? 'customer' : 'expert']: shortPerson(other) });

/** A call as help and support tells of it. */
export function supportCall(world: World, me: Person, booking: BookingRecord) {
  const { id, type, booked_at, seconds, gifts, coins } = booking;
  const { customer, host } = peopleOf(world, booking);
  return {
    id,
    type: TYPES[type],
    booked_at,
    booking_date: dayText(booked_at),
    duration: durationOf(booking),
    total_duration: lengthText(seconds.audio + seconds.video),
    session_id: `session-${id}`,
    gifts_count: gifts,
    coins,
    ...others(me, isHost(me) ? customer : host),
    ticket_detail: ticketDetail(world, me, 'booking', id),
  };
}

/** Their conversations as help and support tells of them, the latest first. */
export const supportChats = (world: World, me: Person) =>
  channelsOf(world, me)
    .filter(({ messages }) => messages.length > 0)
    .map((channel) => ({
      id: channel.id,
      started_at: channel.messages[0]!.created_at,
      total_messages: channel.messages.length,
      coins: channel.coins,
      ...others(me, peerOf(world, channel, me)),
      ticket_detail: ticketDetail(world, me, 'chatsession', channel.id),
    }))
    .sort(newestFirst('started_at'));
