import { BlockedStatus } from '@/constants/enums';
import {
  rowsOf,
  type Caller,
  type PastHost,
  type PastHostSession,
  type SessionHistoryItem,
  type SessionPage,
} from '../sessionRows';

function transformEarnings(earnings: SessionHistoryItem['earnings']) {
  if (!earnings) return undefined;
  const part = (name: keyof typeof earnings) => ({
    title: earnings[name]?.title,
    earnedMoney: earnings[name]?.money_earned,
  });
  return { base: part('base'), surge: part('surge'), gifts: part('gifts'), total: part('total') };
}

const transformCustomer = ({ id, name, user_id, avatar }: Caller) => ({
  id: id ?? null,
  name: name ?? undefined,
  userId: user_id ?? null,
  avatarUrl: avatar?.thumb_url ?? undefined,
  avatar: {
    id: avatar?.id ?? null,
    image: avatar?.image ?? undefined,
    name: avatar?.name ?? undefined,
    gender: avatar?.gender ?? null,
  },
});

const transformSession = (session: PastHostSession | null | undefined) =>
  session
    ? {
        id: session.id ?? null,
        sessionType: session.session_type ?? '',
        isAvailable: session.is_available,
        pricePerMinute: session.price_per_minute ?? 0,
        coinsPerMinute: session.coins_per_minute ?? 0,
      }
    : undefined;

const transformExpert = (expert: PastHost) => ({
  id: expert.id ?? null,
  avatarUrl: expert.avatar?.thumb_url ?? undefined,
  avatar: { id: expert.avatar?.id ?? null },
  description: expert.description ?? null,
  streamId: expert.stream_id ?? null,
  userId: expert.user_id ?? null,
  busyTill: expert.busy_till ?? null,
  isBusy: expert.is_busy ?? false,
  name: expert.name ?? undefined,
  sessions: {
    audio: transformSession(expert.sessions?.audio),
    video: transformSession(expert.sessions?.video),
  },
  interests: expert.interests ?? [],
  preferredLanguages: expert.preferred_languages ?? [],
  badge: expert.badge ?? undefined,
  isAvailable: expert.is_available,
});

const transformPastSession = (row: SessionHistoryItem) => ({
  id: row.id ?? null,
  bookingDate: row.booking_date ?? null,
  duration: row.duration ?? 0,
  type: row.type ?? null,
  sessionId: row.session_id ?? null,
  bookedAt: row.booked_at ?? null,
  totalDuration: row.total_duration ?? 0,
  earnedMoney: row.money_earned ?? 0,
  earnings: transformEarnings(row.earnings),
  customer: row.customer ? transformCustomer(row.customer) : undefined,
  giftsCount: row.gifts_count ?? 0,
  isBlocked: row.is_blocked ?? BlockedStatus.NOT_BLOCKED,
  isTherapySession: row.is_therapy_session ?? false,
  expert: row.expert ? transformExpert(row.expert) : undefined,
  therapistProfile: row.therapist_profile ?? undefined,
});

/** As of the fetch: the socket keeps only the raw rows up to date. */
export const transformPastSessionApiResponse = (page: SessionPage) => ({
  count: page.count ?? 0,
  next: page.next ?? null,
  previous: page.previous ?? null,
  results: rowsOf(page).map(transformPastSession),
});
