import { loadNextPage, normalizeRawPages } from '@/core/query/cursorPages';
import { useOpenChat } from '../../chat/useOpenChat';
import { groupSessionsByDate } from '../groupSessionsByDate';
import { NoSessions } from '../NoSessions';
import { useDelayedRefresh } from '../useDelayedRefresh';
import { useRetryOnReturn } from '../useRetryOnReturn';
import { logConnectedChatTap } from './events';
import { invalidateMissedCalls, useCallLogSessions, useRecountMissedCalls } from './requests';
import { SectionedCallList } from './SectionedCallList';

export function ConnectedCalls({ isActiveTab }: { isActiveTab: boolean }) {
  const query = useCallLogSessions(isActiveTab);
  const { data, isFetching, isError, refetch } = query;
  const sections = groupSessionsByDate(normalizeRawPages(data?.pages));
  const recountMissedCalls = useRecountMissedCalls();
  const openChat = useOpenChat();

  // For both tabs, which come and go together.
  useDelayedRefresh(() => Promise.all([recountMissedCalls(), refetch()]));
  useRetryOnReturn(isError, refetch);

  if (sections.length === 0 && !isFetching) return <NoSessions />;
  return (
    <SectionedCallList
      data={sections}
      missedCallsData={false}
      loadingSessions={isFetching}
      onEndReachedCall={() => void loadNextPage(query)}
      handleOnChatClick={(row, index) =>
        row.customer?.user_id && void openChat(row.customer.user_id, () => logConnectedChatTap(row, index))
      }
      onActionComplete={() => void refetch().then(invalidateMissedCalls)}
    />
  );
}
