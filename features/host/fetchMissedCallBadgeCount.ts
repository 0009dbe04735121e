import { QueryKeys } from '@/constants/queryKeys';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { attempt } from '@/core/errors';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { queryClient } from '@/core/query/queryClient';
import { globalValues, setGlobalValues } from '@/core/state/globalValues';
import { fetchDataWithoutParse } from '@/core/storage/storage';
import { numberOf } from '@/core/utils/values';

/** Counts the calls missed since that time. Zero leaves the badge alone: only seeing the list clears it. */
export async function fetchMissedCallBadgeCount(lastMissedCall: string): Promise<void> {
  const url = `/experts/bookings/missed/count/?last_missed_call=${encodeURIComponent(lastMissedCall)}`;
  const answer = await attempt('Error counting the missed calls:', () =>
    retryingApiClient.get<{ missed_calls_count?: unknown } | null>(url),
  );
  const count = numberOf(answer?.data?.missed_calls_count);
  // She may have seen them while they were being counted.
  const lastSeen = await fetchDataWithoutParse(STORAGE_KEYS.LAST_MISSED_CALL_TIMESTAMP);
  if (!count || lastSeen !== lastMissedCall) return;
  // Since the same time they only add up, so a smaller count is an older answer that has come late.
  const { missedCallBadgeCount } = globalValues.getState();
  setGlobalValues({ missedCallBadgeCount: Math.max(count, missedCallBadgeCount) });
  await queryClient.invalidateQueries({ queryKey: [QueryKeys.MissedCalls] });
}
