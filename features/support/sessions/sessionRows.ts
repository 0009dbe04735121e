import { numberOf, textOf } from '@/core/utils/values';
import { formatDateWithSuffix } from '@/ui/dates';
import type { Id, SessionPerson, Sparse, SupportCallItem, SupportChatItem, TicketDetail } from '../types';

export type RawTicketDetail = Sparse<{ id: Id; status: number; is_viewed: boolean }>;
type RawPerson = Sparse<{ id: Id; name: string; thumb_url: string }>;

type RawSession = Sparse<{
  id: Id;
  ticket_detail: RawTicketDetail;
  expert: RawPerson;
  customer: RawPerson;
  coins: number;
}>;

export type RawCall = RawSession &
  Sparse<{
    booking_date: string;
    booked_at: string;
    duration: SupportCallItem['duration'];
    total_duration: SupportCallItem['totalDuration'];
    type: string;
    session_id: Id;
    gifts_count: number;
  }>;

type RawChat = RawSession & Sparse<{ started_at: string; total_messages: number }>;

export const transformTicketDetail = (raw: RawTicketDetail | null | undefined): TicketDetail | undefined =>
  raw ? { id: raw.id, status: raw.status, isViewed: raw.is_viewed } : undefined;

const transformPerson = (raw: RawPerson | null | undefined): SessionPerson | undefined =>
  raw ? { id: raw.id, name: textOf(raw.name), thumbUrl: textOf(raw.thumb_url) } : undefined;

const transformSession = (raw: RawSession) => ({
  id: raw.id ?? null,
  ticketDetail: transformTicketDetail(raw.ticket_detail),
  expert: transformPerson(raw.expert),
  customer: transformPerson(raw.customer),
  coins: numberOf(raw.coins),
});

const lengthOf = (raw: unknown) => (typeof raw === 'number' ? raw : textOf(raw));

/** A call that was switched to video has a length for each part. */
const durationOf = (raw: RawCall['duration']): SupportCallItem['duration'] =>
  raw && typeof raw === 'object' ? { audio: textOf(raw.audio), video: textOf(raw.video) } : lengthOf(raw);

export const transformCall = (raw: RawCall): SupportCallItem => ({
  ...transformSession(raw),
  bookingDate: textOf(raw.booking_date),
  bookedAt: raw.booked_at,
  duration: durationOf(raw.duration),
  totalDuration: lengthOf(raw.total_duration),
  type: raw.type,
  sessionId: raw.session_id,
  giftsCount: numberOf(raw.gifts_count),
});

export const transformChat = (raw: RawChat): SupportChatItem => ({
  ...transformSession(raw),
  startedAt: raw.started_at,
  // Under which the list shows it, as it does a call.
  bookedAt: raw.started_at,
  bookingDate: formatDateWithSuffix(raw.started_at),
  totalMessages: numberOf(raw.total_messages),
});
