import { STORAGE_KEYS } from '@/constants/storageKeys';
import { fetchDataWithoutParse } from '@/core/storage/storage';

/** The fields of their own profile that people can write. */
export interface UserDetails {
  name?: string;
  description?: string;
  interests?: number[];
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
