import { retryingApiClient } from '@/core/http/retryingApiClient';
import { useApi } from '@/core/http/useApi';
import type { Interest } from '@/core/models/user';

export function useFetchInterests() {
  const { API_REQUEST, loading, error, data } = useApi<{ interests?: Interest[] }>();

  const fetchInterests = () =>
    API_REQUEST({ HttpInstance: retryingApiClient, method: 'GET', url: 'mivo/onboarding/interests/' });

  return { fetchInterests, loading, error, data };
}
