import { BlockedStatus, type CodeOf } from '@/constants/enums';
import type { Medium } from '@/core/models/host';
import type { CursorPage } from '@/core/query/cursorPages';
import type { TherapistProfile } from '../therapy/therapistRecords';

type Blocked = CodeOf<typeof BlockedStatus>;

/** One past call or therapy session, as the server sends it. The screens read these, and the socket patches them. */
export interface SessionHistoryItem {
  id: number;
  session_id?: number | string | null;
  /** As the server words it; for events only. */
  booking_date?: string | null;
  booked_at?: string | null;
  /** A text to show; one for each medium, if the call was switched to video. */
  duration?: string | Partial<Record<Medium, string>> | null;
  /** "Audio" or "Video"; empty in a therapist's own list. */
  type?: string | null;

  // A customer's rows.
  is_blocked?: Blocked | null;
  is_therapy_session?: boolean | null;
  expert?: PastHost | null;
  therapist_profile?: TherapistProfile | null;

  // A host's rows. Money is in rupees.
  customer?: Caller | null;
  money_earned?: number | null;
}

export type SessionPage = CursorPage<SessionHistoryItem>;

interface PastHostSession {
  is_available?: boolean;
  coins_per_minute?: number | null;
  diamonds_per_minute?: number | null;
}

export interface PastHost {
  id: number;
  /** Chats, reports and blocks name the host by it. */
  stream_id: string;
  name?: string | null;
  profile_pic?: string | null;
  is_available?: boolean;
  is_chat_enabled?: boolean;
  sessions?: Partial<Record<Medium, PastHostSession | null>> | null;
  preferred_languages?: { id: number; name: string }[] | null;
}

export interface Caller {
  /** The profile's. */
  id?: number | null;
  /** Chats, reports and blocks name the caller by it. */
  user_id?: number | null;
  name?: string | null;
  avatar?: { image?: string | null } | null;
  is_chat_enabled?: boolean;
  is_blocked?: Blocked | null;
  preferred_languages?: { name: string }[] | null;
  interests?: { id?: number | null; name: string }[] | null;
  about_me?: string | null;
}

/** By either side. A row that doesn't say is not known to be. */
export const isKnownBlocked = (status: Blocked | null | undefined) =>
  status === BlockedStatus.BLOCKED_BY_SELF || status === BlockedStatus.BLOCKED_BY_OTHERS;

/**
 * What a list makes of its page. The screens read the rows as they came, so this only sees to it that there are some: a
 * body without a list must fail, not read as "no sessions yet" in place of the loaded ones.
 */
export function rowsOf<Row>({ results }: CursorPage<Row>): Row[] {
  if (!Array.isArray(results)) throw new Error('The page holds no list');
  return results.filter((row) => row != null);
}
