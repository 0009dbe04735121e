import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { normalizeRawPages } from '@/core/query/cursorPages';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { saveToStorage } from '@/core/storage/storage';
import { readTime } from '@/ui/dates';
import { logMissedChatTap } from './events';
import { useMissedCalls } from './requests';
import { SectionedCallList } from './SectionedCallList';

/** Loads only while it is looked at: what it has listed counts as seen, and leaves the badge. */
export function MissedCalls({ isActiveTab }: { isActiveTab: boolean }) {
  const { missedCallBadgeCount, setMissedCallBadgeCount } = useGlobalContext('missedCallBadgeCount');
  const isInView = useIsFocused() && isActiveTab;
  const query = useMissedCalls(isInView);

  useEffect(() => {
    if (isInView && missedCallBadgeCount !== 0) setMissedCallBadgeCount(0);
  }, [isInView, missedCallBadgeCount, setMissedCallBadgeCount]);

  // The server refuses to count from a time that it can't read.
  const newest = normalizeRawPages(query.data?.pages).find((row) => readTime(row.booked_at))?.booked_at;
  useEffect(() => {
    if (newest) void saveToStorage(STORAGE_KEYS.LAST_MISSED_CALL_TIMESTAMP, newest);
  }, [newest]);

  return <SectionedCallList query={query} missedCallsData logChatTap={logMissedChatTap} />;
}
