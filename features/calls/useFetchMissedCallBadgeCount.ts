import { QueryKeys } from '@/constants/queryKeys';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { isAnswer, useApi } from '@/core/http/useApi';
import { queryClient } from '@/core/query/queryClient';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { fetchDataWithoutParse } from '@/core/storage/storage';
import { numberOf } from '@/core/utils/values';

export function useFetchMissedCallBadgeCount() {
  const { setMissedCallBadgeCount } = useGlobalContext();
  const { API_REQUEST } = useApi<{ missed_calls_count?: unknown } | null>();

  /** Counts the calls missed since that time. Zero leaves the badge alone: only seeing the list clears it. */
  async function fetchMissedCallBadgeCount(lastMissedCall: string) {
    const result = await API_REQUEST({
      method: 'GET',
      url: `/experts/bookings/missed/count/?last_missed_call=${encodeURIComponent(lastMissedCall)}`,
    });
    const count = isAnswer(result) && numberOf(result.data?.missed_calls_count);
    // She may have seen them while they were being counted.
    const lastSeen = await fetchDataWithoutParse(STORAGE_KEYS.LAST_MISSED_CALL_TIMESTAMP);
    if (!count || lastSeen !== lastMissedCall) return;
    setMissedCallBadgeCount(count);
    await queryClient.invalidateQueries({ queryKey: [QueryKeys.MissedCalls] });
  }

  return { fetchMissedCallBadgeCount };
}
