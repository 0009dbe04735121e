import { retryingApiClient } from '@/core/http/retryingApiClient';
import { isAnswer, useApi } from '@/core/http/useApi';
import type { UserProfile } from '@/core/models/user';
import { saveUserData } from '@/core/storage/userData';
import { dialogs } from '@/platform/kits/dialogs';
import { findOwnProfile } from './ownProfile';

export function useCheckUserVerificationStatus() {
  const { API_REQUEST, loading, error, data } = useApi<UserProfile>();

  /** Stores the server's current record of the person, and answers nothing if none came. */
  async function checkUserVerificationStatus() {
    const { id } = await findOwnProfile();
    const result = await API_REQUEST({
      HttpInstance: retryingApiClient,
      method: 'GET',
      url: '/mivo/onboarding/status/',
      requestConfig: { params: { id }, expectsRecord: true },
    });
    if (!isAnswer(result)) {
      if (result) dialogs.alert('Login failed: No tokens received');
      return undefined;
    }
    await saveUserData(result.data);
    return result;
  }

  return { checkUserVerificationStatus, loading, error, data };
}
