import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { loadNextPage, normalizeRawPages } from '@/core/query/cursorPages';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { saveToStorage } from '@/core/storage/storage';
import { readTime } from '@/ui/dates';
import { NoRows } from '@/ui/NoRows';
import { useOpenChat } from '../../chat/useOpenChat';
import { groupSessionsByDate } from '../groupSessionsByDate';
import { NoSessions } from '../NoSessions';
import { useToday } from '../useToday';
import { logMissedChatTap } from './events';
import { useMissedCalls } from './requests';
import { SectionedCallList } from './SectionedCallList';

/** Loads only while it is looked at: what it has listed counts as seen, and leaves the badge. */
export function MissedCalls({ isActiveTab = false }: { isActiveTab?: boolean }) {
  const { missedCallBadgeCount, setMissedCallBadgeCount } = useGlobalContext('missedCallBadgeCount');
  const isInView = useIsFocused() && isActiveTab;
  const query = useMissedCalls(isInView);
  const rows = normalizeRawPages(query.data?.pages);
  const sections = groupSessionsByDate(rows, useToday());
  const openChat = useOpenChat();

  useEffect(() => {
    if (isInView && missedCallBadgeCount !== 0) setMissedCallBadgeCount(0);
  }, [isInView, missedCallBadgeCount, setMissedCallBadgeCount]);

  // The server refuses to count from a time that it can't read.
  const newest = rows.find((row) => readTime(row.booked_at))?.booked_at;
  useEffect(() => {
    if (newest) void saveToStorage(STORAGE_KEYS.LAST_MISSED_CALL_TIMESTAMP, newest);
  }, [newest]);

  if (sections.length === 0) {
    return (
      <NoRows isLoading={query.isPending} error={query.error} onRetry={() => void query.refetch()}>
        <NoSessions />
      </NoRows>
    );
  }
  return (
    <SectionedCallList
      data={sections}
      missedCallsData
      loadingSessions={query.isFetchingNextPage}
      onEndReachedCall={() => void loadNextPage(query)}
      handleOnChatClick={(row, index) =>
        row.customer?.user_id && void openChat(row.customer.user_id, () => logMissedChatTap(row, index))
      }
    />
  );
}
