import type { CodeOf, USER_TYPE, VERIFICATION_STATUS } from '@/constants/enums';
import { listOf, textOf } from '../utils/values';

export interface TokenPair {
  access: string;
  refresh: string;
}

export interface Interest {
  id: number;
  name: string;
}

export interface PreferredLanguage {
  id: number;
  name: string;
  selected_image: string;
  unselected_image: string;
}

/** A person as the server sends them after a login, a status check or a profile update. */
export interface UserProfile {
  id: number;
  user_id: number;
  stream_id: string;
  name: string | null;
  verified: boolean;
  verification_status: CodeOf<typeof VERIFICATION_STATUS>;
  /** A code of `GENDER`; null until chosen. */
  gender: number | null;
  mobile_no: string;
  is_name_updated: boolean;
  is_host: boolean;
  user_type: CodeOf<typeof USER_TYPE>;
  is_first_time_user?: boolean;
  stream_token?: string | null;
  /** In login answers only. */
  jwt?: TokenPair | null;
  interests?: Interest[] | null;
  description?: string | null;
  preferred_languages?: PreferredLanguage[] | null;
  country?: string | null;
  profile_pic?: string | null;
  avatar_id?: number | null;
  dob?: string | null;
  is_profile_name_updated?: boolean;
  acknowledged_community_guidelines?: boolean | null;
}

/** A text read from storage: one that looks like a number comes back as a number. Use `String` where text is needed. */
type StoredText = string | number;

/** The signed-in person as read back from storage. It holds the token: never spread it into events, logs or requests. */
export interface StoredUser {
  access: string | null;
  id: number | null;
  user_id: number | null;
  name: StoredText | null;
  mobile_no: StoredText | null;
  gender: 'Male' | 'Female' | null;
  description: StoredText | null;
  date_of_birth: string | null;
  country: string | null;
  avatar_id: number | null;
  avatar_thumb_url: string | null;
  interests: Interest[] | null;
  preferred_languages: PreferredLanguage[] | null;
  is_host: boolean | null;
  is_therapist: boolean | null;
  is_first_user: boolean | null;
  is_name_updated: boolean | null;
  is_profile_name_updated: boolean | null;
  verified: boolean | null;
  verification_status: number | null;
  acknowledged_community_guidelines: boolean | null;
  initial_route_name: string | null;
}

/** What requests send as `preferred_languages`. */
export const languageIdsOf = (user: StoredUser | null) => user?.preferred_languages?.map(({ id }) => id);

/** Interests or languages, from an answer or from storage: only records with an id, each with a text for its name. */
export const namedItemsOf = <Item extends Interest>(value: readonly Item[] | null | undefined): Item[] =>
  listOf(value)
    .filter(({ id }) => id != null)
    .map((item) => ({ ...item, name: textOf(item.name) ?? '' }));
