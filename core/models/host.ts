import type { Interest } from './user';

export type Medium = 'audio' | 'video';

export interface HostSession {
  is_available: boolean;
  /** A medium that the server left out has no prices. */
  coins_per_minute?: number;
  diamonds_per_minute?: number;
}

/** One host as the feed lists them. Call screens get the whole record as their `expert`. */
export interface FeedCard {
  /** Availability messages name the host by it, as `expert_id`. */
  id: number;
  name: string;
  age?: number;
  description: string;
  profile_pic: string;
  preferred_languages: { id: number; name: string }[];
  interests: Interest[];
  certificates_info: { badge?: { url?: string | null } | null } | null;
  is_available: boolean;
  is_busy: boolean;
  busy_till: string | null;
  is_chat_enabled: boolean;
  stream_id: string;
  sessions: { audio: HostSession; video: HostSession };
}

/** What hosts and therapists see of themselves. Money is in rupees. */
export interface HostRecord {
  sessions?: Partial<Record<Medium, { id: number; is_available: boolean } | null>> | null;
  balance?: number | null;
  ratings?: { average_rating: number } | null;
  /** Prices are per minute. */
  tier?: { id: number; title?: string; icon_url?: string; audio_price?: number; video_price?: number } | null;
  past_activity?: PastActivity[] | null;
  is_busy?: boolean;
}

export interface PastActivity {
  title?: string | null;
  approximate_earnings?: number | null;
  total_calls?: Partial<Record<Medium, number>> | null;
}
