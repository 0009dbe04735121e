import type { CursorPage } from '@/core/query/cursorPages';
import { listOf, numberOf, textOf } from '@/core/utils/values';
import { transformCall, type RawCall } from '../sessions/sessionRows';
import type { Id, Sparse, SupportTicket } from '../types';

type RawBooking = RawCall & Sparse<{ amount: number; title: string }>;
type RawPayout = Sparse<{ id: Id; amount: number; created_on: string }>;
type RawOrder = RawPayout & Sparse<{ booked_at: string; booking_date: string; coins: number; title: string }>;

type SameNames = Pick<SupportTicket, 'id' | 'description' | 'type' | 'issues' | 'status_info' | 'remarks'>;

export type RawTicket = SameNames &
  Sparse<{
    title: string;
    status: number;
    created_on: string;
    is_viewed: boolean;
    order: RawOrder;
    payout: RawPayout;
    booking: RawBooking;
  }>;

const transformOrder = (raw: RawOrder): SupportTicket['order'] => ({
  id: raw.id ?? null,
  bookedAt: raw.booked_at,
  bookingDate: raw.booking_date,
  createdOn: raw.created_on ?? '',
  amount: numberOf(raw.amount),
  coins: numberOf(raw.coins) ?? 0,
  title: textOf(raw.title),
});

const transformPayout = (raw: RawPayout): SupportTicket['payout'] => ({
  id: raw.id ?? null,
  amount: numberOf(raw.amount),
  createdOn: raw.created_on,
});

/** What is empty in any way gets one form, as the cards and events expect. */
function transformBooking(raw: RawBooking): SupportTicket['booking'] {
  const call = transformCall(raw);
  return {
    ...call,
    bookingDate: call.bookingDate || '',
    totalDuration: call.totalDuration || '',
    duration: call.duration || '',
    type: call.type || '',
    sessionId: call.sessionId || '',
    bookedAt: call.bookedAt || '',
    giftsCount: call.giftsCount || 0,
    coins: call.coins || 0,
    amount: numberOf(raw.amount) || 0,
    title: textOf(raw.title) ?? '',
  };
}

const transformTicket = ({
  title,
  status,
  created_on,
  is_viewed,
  order,
  payout,
  booking,
  ...sameNames
}: RawTicket): SupportTicket => ({
  ...sameNames,
  title: textOf(title),
  status: numberOf(status),
  createdOn: created_on,
  isViewed: is_viewed,
  order: order ? transformOrder(order) : null,
  payout: payout ? transformPayout(payout) : null,
  booking: booking ? transformBooking(booking) : null,
});

export const transformTicketResponse = ({ results }: CursorPage<RawTicket>) => ({
  results: listOf(results).map(transformTicket),
});
