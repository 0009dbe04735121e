import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { loadNextPage, normalizeRawPages } from '@/core/query/cursorPages';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { saveToStorage } from '@/core/storage/storage';
import { readTime } from '@/ui/dates';
import { useOpenChat } from '../../chat/useOpenChat';
import { groupSessionsByDate } from '../groupSessionsByDate';
import { NoSessions } from '../NoSessions';
import { logMissedChatTap } from './events';
import { areMissedCallsOutdated, useMissedCalls } from './requests';
import { SectionedCallList } from './SectionedCallList';

/** Loads only while it is looked at: what it has listed counts as seen, and leaves the badge. */
export function MissedCalls({ isActiveTab = false }: { isActiveTab?: boolean }) {
  const { missedCallBadgeCount, setMissedCallBadgeCount } = useGlobalContext('missedCallBadgeCount');
  const query = useMissedCalls(false);
  const { data, isFetching, isPending, refetch } = query;
  const rows = normalizeRawPages(data?.pages);
  const sections = groupSessionsByDate(rows);
  const isInView = useIsFocused() && isActiveTab;
  const openChat = useOpenChat();

  const catchUp = useEffectEvent(() => {
    if (missedCallBadgeCount !== 0) return; // the effect below reloads
    if (!isFetching && (rows.length === 0 || areMissedCallsOutdated())) void refetch();
  });
  useEffect(() => {
    if (isInView) catchUp();
  }, [isInView]);

  useEffect(() => {
    if (!isInView || missedCallBadgeCount === 0) return;
    void refetch();
    setMissedCallBadgeCount(0);
  }, [isInView, missedCallBadgeCount, refetch, setMissedCallBadgeCount]);

  // The server refuses to count from a time that it can't read.
  const newest = rows.find((row) => readTime(row.booked_at))?.booked_at;
  useEffect(() => {
    if (newest) void saveToStorage(STORAGE_KEYS.LAST_MISSED_CALL_TIMESTAMP, newest);
  }, [newest]);

  if (rows.length === 0 && !isFetching && !isPending) return <NoSessions />;
  return (
    <SectionedCallList
      data={sections}
      missedCallsData
      loadingSessions={isFetching}
      onEndReachedCall={() => void loadNextPage(query)}
      handleOnChatClick={(row, index) =>
        row.customer?.user_id && void openChat(row.customer.user_id, () => logMissedChatTap(row, index))
      }
    />
  );
}
