import { retryingApiClient } from '@/core/http/retryingApiClient';
import { useApi } from '@/core/http/useApi';
import { useGlobalContext } from '@/core/state/GlobalContext';

export function useFetchMissedCallBadgeCount() {
  const { setMissedCallBadgeCount } = useGlobalContext();
  const { API_REQUEST } = useApi<{ missed_calls_count?: number } | null>();

  /** Counts the calls missed since that time. Zero leaves the badge alone: only seeing the list clears it. */
  const fetchMissedCallBadgeCount = (lastMissedCall: string | null = null) =>
    API_REQUEST(
      {
        HttpInstance: retryingApiClient,
        method: 'GET',
        url: `/experts/bookings/missed/count/?last_missed_call=${encodeURIComponent(String(lastMissedCall))}`,
      },
      (body) => {
        if (body?.missed_calls_count) setMissedCallBadgeCount(body.missed_calls_count);
      },
    );

  return { fetchMissedCallBadgeCount };
}
