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
  const storedId = () => fetchDataWithoutParse(STORAGE_KEYS.ID);
  const id = await storedId();
  return {
    id,
    url: `/mivo/profile/${id}/`,
    /** Ask before storing an answer: after a logout it would bring the person back, or overwrite the next one. */
    isStillSignedIn: async () => (await storedId()) === id,
  };
}
