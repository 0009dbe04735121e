import { retryingApiClient } from '@/core/http/retryingApiClient';
import { isAnswer, useApi } from '@/core/http/useApi';
import type { UserProfile } from '@/core/models/user';
import { saveUserData } from '@/core/storage/userData';
import { useInitializeApp } from '../session/useInitializeApp';
import { findOwnProfile, type UserDetails } from '../session/ownProfile';

/** The profile update over the patient client. It always makes the global context follow. */
export function useUpdateUserDetails() {
  const { API_REQUEST, loading, error, data } = useApi<UserProfile>();
  const { initializeApp } = useInitializeApp();

  /** Throws when it fails. Answers nothing when it was cancelled, or the person has logged out meanwhile. */
  async function updateUserDetails(details: UserDetails) {
    const profile = await findOwnProfile();
    const result = await API_REQUEST({
      HttpInstance: retryingApiClient,
      method: 'PATCH',
      url: profile.url,
      requestConfig: { data: details, expectsRecord: true },
    });
    if (!result) return undefined;
    if (!isAnswer(result)) throw result;
    await saveUserData(result.data);
    await initializeApp();
    return result;
  }

  return { updateUserDetails, loading, error, data };
}
