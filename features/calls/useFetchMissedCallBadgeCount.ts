import { retryingApiClient } from '@/core/http/retryingApiClient';
import { useApi } from '@/core/http/useApi';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { numberOf } from '@/core/utils/values';

export function useFetchMissedCallBadgeCount() {
  const { setMissedCallBadgeCount } = useGlobalContext();
  const { API_REQUEST } = useApi<{ missed_calls_count?: unknown } | null>();

  /** Counts the calls missed since that time. Zero leaves the badge alone: only seeing the list clears it. */
  const fetchMissedCallBadgeCount = (lastMissedCall: string | null = null) =>
    API_REQUEST(
      {
        HttpInstance: retryingApiClient,
        method: 'GET',
        url: `/experts/bookings/missed/count/?last_missed_call=${encodeURIComponent(String(lastMissedCall))}`,
      },
      (body) => {
        const count = numberOf(body?.missed_calls_count);
        if (count) setMissedCallBadgeCount(count);
      },
    );

  return { fetchMissedCallBadgeCount };
}
