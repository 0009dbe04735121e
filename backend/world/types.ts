// Fields that travel to the app as they are keep the names they have on the wire.
// A picture is a path such as "/pictures/badge.svg" until `answer` makes an address of it.

import type { Chat, ChatSettings } from '../chat/state';
import type { Block } from './blocks';
import type { BookingRecord } from './bookings';
import type { Appointment } from './appointments';
import type { Calls } from './calls';
import type { Certificate, CertificateRules } from './certificates';
import type { DisciplinaryAction } from './discipline';
import type { Feedback } from './feedback';
import type { Kyc } from './kyc';
import type { PassbookEntry } from './passbook';
import type { Payments } from './payments';
import type { FundAccount, Payouts } from './payouts';
import type { Questionnaire } from './questionnaire';
import type { Support } from './support';
import type { Practice } from './therapists';

export interface World {
  /** In milliseconds, as `Date.now()`. */
  startedAt: number;
  settings: Settings;
  people: Person[];
  signIns: SignIn[];
  /** Newest first. Read through `blockedStatus`, changed through `setBlocked`. */
  blocks: Block[];
  /** Codes sent again since the last fresh one, by phone number. */
  resends: Map<string, number>;
  exchangeRate: { is_visible: boolean; coins: number; diamonds: number; enable_dual_currency: boolean };
  feedBanners: FeedBanners;
  therapistFeedBanners: FeedBanners;
  appointments: Appointment[];
  questionnaire: Questionnaire;
  /** By render type. Null: the app keeps its built-in layouts. */
  offerLayouts: Record<string, unknown> | null;
  announcements: Announcement[];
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

export interface Settings {
  /** The one-time code that signs anybody in. */
  code: string;
  maxResends: number;
  accessLifeMs: number;
  refreshLifeMs: number;
  /** Whose phone Truecaller's stand-in vouches for. */
  truecallerNumber: string;
  feedPageSize: number;
  avatarPageSize: number;
}

/** One login on one device, with every token that it was given and the time at which each expires. */
export interface SignIn {
  personId: number;
  access: Map<string, number>;
  refresh: Map<string, number>;
}

export interface Person {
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
  verification_status: 0 | 1 | 2 | 3;
  is_first_time_user: boolean;
  is_name_updated: boolean;
  is_profile_name_updated: boolean;
  acknowledged_community_guidelines: boolean;
  app_version_name: string | null;
  app_version_code: number | null;
  isUsernameEditable: boolean;
  wallet: {
    balance: number;
    recharge_count: number;
    minimum_balance_required: number;
    minimum_balance_required_for_therapy: number;
  };
  offers: {
    version: 'v1' | 'v2';
    /** Offers open by themselves on the home screen. */
    pending: boolean;
    /** Version 2: so many of them at most, up to four; modals and sheets in turn. */
    popUpCount: number;
    /** Version 2: banners stay at the home screen's foot. */
    sticky: boolean;
    walletBanners: boolean;
    /** Coins that don't reach bring the pop-ups in place of a plain package; in version 1, a discounted one. */
    onLowBalance: boolean;
    viewedIds: number[];
  };
  viewedCoinsPerDiamond: number | null;
  chat: ChatSettings;
  /** Newest first. */
  disciplinaryActions: DisciplinaryAction[];
  startUp: StartUpConfiguration;
  deviceSampling: { is_enabled: boolean; data: Record<string, unknown> | null };
  menu: {
    enable_language_change: boolean;
    certification_tab: { is_visible: boolean; badge: { is_visible: boolean; text: string } };
  };
  /** Therapists only. */
  practice: Practice | null;
  /** Passbook entries that no call, order or payout accounts for, such as fines. */
  passbook: PassbookEntry[];
  /** Hosts and therapists only. */
  host: Host | null;
}

export type HostPerson = Person & { host: Host };
export type Medium = 'audio' | 'video';

export interface Host {
  sessions: Partial<Record<Medium, Session>>;
  is_busy: boolean;
  busy_till: string | null;
  is_chat_enabled: boolean;
  /** One that is approved brings the badge. */
  certificates: Certificate[];
  /** Earnings, in rupees. */
  balance: number;
  kyc: Kyc;
  fundAccounts: FundAccount[];
  ratings: { average_rating: number };
  tier: { id: number; title: string; icon_url: string; audio_price: number; video_price: number };
}

export interface Session {
  id: number;
  is_available: boolean;
  coins_per_minute: number;
  diamonds_per_minute: number;
}

interface StartUpConfiguration {
  force_logout: boolean;
  screen_config: Record<string, unknown> | null;
  username_popup_config: Record<
    'home_screen' | 'chat_screen' | 'therapist_feed_screen',
    { enabled: boolean; daily_show_count: number }
  >;
  initialize_chat_sdk: boolean;
  is_chat_enabled: boolean;
  therapist_config: {
    is_enabled: boolean;
    is_blocking_enabled: boolean;
    is_reporting_enabled: boolean;
    feed_polling_interval_in_secs: number;
  };
  feed: { tabs: { type: string; name: string }[] };
}

export interface FeedBanners {
  data: {
    id: number;
    priority: number;
    background: { url: string };
    action?: string;
    inapp_webview: boolean;
  }[];
  auto_scroll_time: number;
}

export interface Announcement {
  id: number;
  attachment: string;
  attachment_type: string;
  announcement_type: string;
  action: { type: number; value: string };
  inapp_webview: boolean;
  is_collapsible: boolean;
}
