import { listOf, numberOf, textOf } from '../utils/values';
import { namedItemsOf, type Interest } from './user';
import { priceInCoins, type ExchangeRates } from './wallet';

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

const toSession = (session: HostSession | null | undefined): HostSession => ({
  is_available: false,
  ...session,
  coins_per_minute: numberOf(session?.coins_per_minute),
  diamonds_per_minute: numberOf(session?.diamonds_per_minute),
});

/** A host as the server sent her, with the gaps filled in. */
export const toFeedCard = (card: FeedCard): FeedCard => ({
  ...card,
  name: textOf(card.name) ?? '',
  age: numberOf(card.age),
  description: textOf(card.description) ?? '',
  profile_pic: textOf(card.profile_pic) ?? '',
  preferred_languages: namedItemsOf(card.preferred_languages),
  interests: namedItemsOf(card.interests),
  sessions: { audio: toSession(card.sessions?.audio), video: toSession(card.sessions?.video) },
});

type Prices = { coins_per_minute?: number | null; diamonds_per_minute?: number | null };
type Priced = { sessions?: Partial<Record<Medium, Prices | null>> | null };

/** In coins. */
export function pricePerMinute(host: Priced, medium: Medium, rates: ExchangeRates | undefined): number {
  const session = host.sessions?.[medium];
  return priceInCoins(rates, session?.coins_per_minute, session?.diamonds_per_minute);
}

export interface OwnSession {
  id: number;
  is_available: boolean;
}

/** What hosts and therapists see of themselves. Money is in rupees. */
export interface HostRecord {
  sessions?: Partial<Record<Medium, OwnSession | null>> | null;
  is_busy?: boolean;
  balance?: number | null;
  ratings?: { average_rating: number } | null;
  /** Prices are per minute. */
  tier?: { id: number; title?: string; icon_url?: string; audio_price?: number; video_price?: number } | null;
  past_activity?: PastActivity[] | null;
}

export interface PastActivity {
  title?: string | null;
  approximate_earnings?: number | null;
  total_calls?: Partial<Record<Medium, number>> | null;
}

/** A `HostRecord` as the server sent it, with what is drawn brought into shape. */
export const toHostRecord = (record: HostRecord): HostRecord => ({
  ...record,
  balance: numberOf(record.balance),
  tier: record.tier && {
    ...record.tier,
    title: textOf(record.tier.title) ?? '',
    icon_url: textOf(record.tier.icon_url) ?? '',
    audio_price: numberOf(record.tier.audio_price),
    video_price: numberOf(record.tier.video_price),
  },
  past_activity: listOf(record.past_activity).map(({ title, approximate_earnings, total_calls }) => ({
    title: textOf(title),
    approximate_earnings: numberOf(approximate_earnings),
    total_calls: { audio: numberOf(total_calls?.audio), video: numberOf(total_calls?.video) },
  })),
});
