import { retryingApiClient } from '@/core/http/retryingApiClient';
import { useApi } from '@/core/http/useApi';

export interface GenderOption {
  /** The profile's gender code. */
  id: number;
  name: string;
  image: string;
}

export function useFetchGender() {
  const { API_REQUEST, loading, error, data } = useApi<GenderOption[]>();

  const fetchGender = () =>
    API_REQUEST({
      HttpInstance: retryingApiClient,
      method: 'GET',
      url: 'mivo/onboarding/genders/',
    });

  return { fetchGender, loading, error, data };
}
