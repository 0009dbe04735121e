// What the world holds. Fields that travel to the app as they are keep the names they have on the wire.
// A picture is a path such as "/pictures/badge.svg" until `answer` makes an address of it.
// The files that this one imports hold one part each, its shape and its start value. They need neither people nor the
// world; whatever does imports this one.

import type { Chat, ChatSettings } from '../chat/state';
import type { AppSettings } from './appSettings';
import type { BookingRecord, Calls, Medium } from './calls';
import type { Certificate, CertificateRules } from './certificates';
import type { Feedback } from './feedback';
import type { createFeedBanners } from './notices';
import type { Payments, Wallet } from './payments';
import type { Earnings, Payouts } from './payouts';
import type { Support } from './support';
import type { Appointment, Practice, Questionnaire } from './therapy';

export interface World {
  /** In milliseconds, as `Date.now()`. */
  startedAt: number;
  settings: {
    /** The one-time code that signs anybody in. */
    code: string;
    maxResends: number;
    accessLifeMs: number;
    /** Its answers have a date. Without one the app believes its own clock, which a journey can move by days. */
    tellsTime: boolean;
    feedPageSize: number;
    avatarPageSize: number;
  };
  people: Person[];
  signIns: SignIn[];
  /** By profile ids, newest first. Read through `blockedStatus`, changed through `setBlocked`. */
  blocks: { by: number; of: number }[];
  /** Codes sent again since the last fresh one, by phone number. */
  resends: Map<string, number>;
  exchangeRate: { is_visible: boolean; coins: number; diamonds: number; enable_dual_currency: boolean };
  feedBanners: ReturnType<typeof createFeedBanners>;
  appointments: Appointment[];
  questionnaire: Questionnaire;
  /** By render type. Null: the app keeps its built-in layouts. */
  offerLayouts: Record<string, unknown> | null;
  chat: Chat;
  payments: Payments;
  payouts: Payouts;
  feedback: Feedback;
  /** Oldest first. */
  bookings: BookingRecord[];
  calls: Calls;
  support: Support;
  certificates: CertificateRules;
  /** What people have sent, by the name under which it is served back. */
  uploads: Map<string, { type: string; bytes: Uint8Array<ArrayBuffer> }>;
}

/** One login on one device, with every token that it can still use and the time at which each expires. */
export interface SignIn {
  personId: number;
  access: Map<string, number>;
  refresh: Map<string, number>;
}

export interface Person extends AppSettings {
  /** The profile id; also a host's id in the feed and in socket messages. */
  id: number;
  user_id: number;
  name: string;
  mobile_no: string;
  country: string;
  user_type: 0 | 1 | 2;
  gender: 0 | 1 | null;
  /** Day/month/year. */
  dob: string | null;
  description: string | null;
  profile_pic: string | null;
  avatar_id: number | null;
  interestIds: number[];
  /** Null until the person has chosen. */
  languageIds: number[] | null;
  is_first_time_user: boolean;
  is_name_updated: boolean;
  is_profile_name_updated: boolean;
  acknowledged_community_guidelines: boolean;
  isUsernameEditable: boolean;
  wallet: Wallet;
  viewedCoinsPerDiamond: number | null;
  chat: ChatSettings;
  /** Newest first. */
  disciplinaryActions: DisciplinaryAction[];
  /** Passbook entries that no call, order or payout accounts for, such as fines. */
  passbook: PassbookEntry[];
  /** Hosts and therapists only. */
  host: Host | null;
  /** Therapists only. */
  practice: Practice | null;
}

export interface DisciplinaryAction {
  id: number;
  icon: string;
  title: string;
  reason: string;
  created_at: string;
  expired_at: string | null;
}

/** Rupees count for hosts, coins for everybody else. */
export interface PassbookEntry {
  id: number | string;
  type: string;
  title: string;
  created_on: string;
  transaction_type: number;
  amount?: number;
  coins?: number;
  details?: Record<string, string | number>;
}

export type HostPerson = Person & { host: Host };

export interface Host extends Earnings {
  sessions: Partial<Record<Medium, Session>>;
  is_busy: boolean;
  busy_till: string | null;
  is_chat_enabled: boolean;
  /** One that is approved brings the badge. */
  certificates: Certificate[];
  ratings: { average_rating: number };
  tier: { id: number; title: string; icon_url: string; audio_price: number; video_price: number };
}

export interface Session {
  id: number;
  is_available: boolean;
  coins_per_minute: number;
  diamonds_per_minute: number;
}
