import { retryingApiClient } from '@/core/http/retryingApiClient';
import { useApi } from '@/core/http/useApi';

export interface GenderOption {
  /** The profile's gender code. */
  id: number;
  name: string;
  image: string;
}

/** The client has no limit of its own, and until this request ends a new customer sees only a spinner. */
const TIMEOUT_MS = 20_000;

export function useFetchGender() {
  const { API_REQUEST, loading, error, data } = useApi<GenderOption[]>();

  const fetchGender = () =>
    API_REQUEST({
      HttpInstance: retryingApiClient,
      method: 'GET',
      url: 'mivo/onboarding/genders/',
      requestConfig: { timeout: TIMEOUT_MS },
    });

  return { fetchGender, loading, error, data };
}
