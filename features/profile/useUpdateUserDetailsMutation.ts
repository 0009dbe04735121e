import { useMutation } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { apiClient } from '@/core/http/apiClient';
import type { UserProfile } from '@/core/models/user';
import { saveUserData } from '@/core/storage/userData';
import { useInitializeApp } from '../session/useInitializeApp';
import { findOwnProfile, type UserDetails } from '../session/ownProfile';

interface Update {
  details: UserDetails;
  /** Whether the global context is read anew from storage; it is, unless told otherwise. */
  options?: { shouldInitializeApp?: boolean };
}

/** Its result is the answer's body, which may be empty. */
export function useUpdateUserDetailsMutation() {
  const { initializeApp } = useInitializeApp();

  return useMutation({
    mutationKey: [QueryKeys.ProfileConfig, 'updateUserDetails'],
    async mutationFn({ details, options }: Update) {
      const profile = await findOwnProfile();
      const { data } = await apiClient.patch<UserProfile | ''>(profile.url, details);
      if (!data) return '';
      await saveUserData(data);
      if (options?.shouldInitializeApp ?? true) await initializeApp();
      return data;
    },
  });
}
