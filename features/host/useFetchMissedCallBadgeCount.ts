import { useEffect, useEffectEvent } from 'react';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { useOnReconnect } from '@/core/onReconnect';
import { fetchDataWithoutParse, saveToStorage } from '@/core/storage/storage';
import { useAppState } from '@/core/useAppState';
import { fetchMissedCallBadgeCount } from './fetchMissedCallBadgeCount';
import { getCurrentTimestampWithMicroSec } from './timestamp';

/** Counts the calls missed since the newest one the host has seen; on a first visit, from now on. */
export function useFetchMissedCallBadgeCount() {
  async function fetchTimestampForBadgeCount() {
    const stored = await fetchDataWithoutParse(STORAGE_KEYS.LAST_MISSED_CALL_TIMESTAMP);
    const since = stored || getCurrentTimestampWithMicroSec();
    if (!stored) await saveToStorage(STORAGE_KEYS.LAST_MISSED_CALL_TIMESTAMP, since);
    await fetchMissedCallBadgeCount(since);
  }

  const count = useEffectEvent(fetchTimestampForBadgeCount);
  // Calls don't ring on every phone while the app is in the background.
  const { isForeground } = useAppState();
  useEffect(() => {
    if (isForeground) void count();
  }, [isForeground]);
  useOnReconnect(() => void fetchTimestampForBadgeCount());

  return { fetchTimestampForBadgeCount };
}
