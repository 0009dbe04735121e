import { STORAGE_KEYS } from '@/constants/storageKeys';
import { apiClient } from '@/core/http/apiClient';
import type { Interest, UserProfile } from '@/core/models/user';
import { fetchDataWithoutParse } from '@/core/storage/storage';
import { listOf, textOf } from '@/core/utils/values';

/** The fields of their own profile that people can write. */
export interface UserDetails {
  name?: string;
  description?: string;
  interests?: number[];
  preferred_languages?: string[];
  avatar_id?: number;
  avatar_thumb_url?: string;
  gender?: number;
  profile_pic?: string;
  acknowledged_community_guidelines?: boolean;
  app_version_code?: number | string;
  app_version_name?: string;
}

/** The profile of whoever is signed in now. */
export async function findOwnProfile() {
  const id = await fetchDataWithoutParse(STORAGE_KEYS.ID);
  return { id, url: `/mivo/profile/${id}/` };
}

/** The server's record of whoever is signed in now. */
export async function fetchOwnProfile(): Promise<UserProfile> {
  const { id } = await findOwnProfile();
  const request = { params: { id }, expectsRecord: true };
  return (await apiClient.get<UserProfile>('/mivo/onboarding/status/', request)).data;
}

/** The server may keep a picture under another address than the one sent. */
const isPicture = (field: string) => field === 'profile_pic' || field === 'avatar_thumb_url';

/** Lists are sent as ids and come back as records. Their order says nothing. */
const comparable = (value: unknown) =>
  Array.isArray(value)
    ? listOf<Partial<Interest> | string>(value)
        .map((item) => String(typeof item === 'object' ? item.id : item))
        .sort()
        .join()
    : (textOf(value ?? '') ?? JSON.stringify(value));

/** For `orLook`, after a change without an answer: the server's record, if the change stands there. */
export async function findUpdatedProfile(changes: UserDetails): Promise<UserProfile | undefined> {
  const profile = await fetchOwnProfile();
  const stands = Object.entries(changes).every(
    ([field, wanted]) =>
      isPicture(field) || comparable(profile[field as keyof UserProfile]) === comparable(wanted),
  );
  return stands ? profile : undefined;
}
