import { STORAGE_KEYS } from '@/constants/storageKeys';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { globalValues, setGlobalValues } from '@/core/state/globalValues';
import { saveToStorage } from '@/core/storage/storage';
import { fetchMissedCallBadgeCount } from './fetchMissedCallBadgeCount';

const SEEN = '2024-03-05T10:00:00Z';

test.each([
  ['new ones make the badge', 3, SEEN, 3],
  ['none leaves it alone', 0, SEEN, 2],
  ['an older answer that comes late takes none off it', 1, SEEN, 2],
  ['those seen while they were counted don’t bring it back', 3, '2024-03-05T11:00:00Z', 2],
])('missed calls: %s', async (_, missed_calls_count, seenMeanwhile, badge) => {
  setGlobalValues({ missedCallBadgeCount: 2 });
  await saveToStorage(STORAGE_KEYS.LAST_MISSED_CALL_TIMESTAMP, SEEN);
  jest.spyOn(retryingApiClient, 'get').mockImplementation(async () => {
    await saveToStorage(STORAGE_KEYS.LAST_MISSED_CALL_TIMESTAMP, seenMeanwhile);
    return { data: { missed_calls_count } };
  });
  await fetchMissedCallBadgeCount(SEEN);
  expect(globalValues.getState().missedCallBadgeCount).toBe(badge);
});
