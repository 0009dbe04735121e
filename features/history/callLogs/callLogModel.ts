import { BlockedStatus } from '@/constants/enums';
import type { CursorPage } from '@/core/query/cursorPages';
import { readTime } from '@/ui/dates';
import { rowsOf, type Caller, type SessionHistoryItem, type SessionPage } from '../sessionRows';

interface FinishedAppointment extends SessionHistoryItem {
  /** A report names the session by it. */
  booking_id?: number | null;
  appointment_date?: string | null;
  starts_at?: string | null;
  customer_profile?: Caller | null;
}

/** Makes a therapist's appointments look like any host's calls. */
export const transformTherapistResponse = (page: CursorPage<FinishedAppointment>): SessionPage => ({
  ...page,
  results: rowsOf(page).map((appointment) => ({
    ...appointment,
    booking_date: appointment.appointment_date,
    booked_at: appointment.starts_at,
    customer: appointment.customer_profile,
    type: '',
    session_id: '',
    money_earned: appointment.money_earned ?? 0,
    gifts_count: appointment.gifts_count ?? 0,
  })),
});

const transformRow = ({ customer, ...row }: SessionHistoryItem) => ({
  id: row.id,
  bookingDate: row.booking_date,
  duration: row.duration,
  type: row.type,
  sessionId: row.session_id,
  bookedAt: readTime(row.booked_at),
  moneyEarned: row.money_earned,
  customer: {
    id: customer?.id,
    userId: customer?.user_id,
    name: customer?.name,
    avatar: {
      id: customer?.avatar?.id,
      image: customer?.avatar?.image,
      thumbUrl: customer?.avatar?.thumb_url,
      name: customer?.avatar?.name,
      gender: customer?.avatar?.gender,
    },
    isChatEnabled: customer?.is_chat_enabled,
    isBlocked: customer?.is_blocked === BlockedStatus.BLOCKED_BY_OTHERS,
  },
  giftsCount: row.gifts_count,
});

export const transformCallLogSession = (page: SessionPage) => ({ results: rowsOf(page).map(transformRow) });

export const transformMissedCallApiResponse = (page: SessionPage) => ({
  ...page,
  ...transformCallLogSession(page),
});
