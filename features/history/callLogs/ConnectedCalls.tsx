import { loadNextPage, normalizeRawPages } from '@/core/query/cursorPages';
import { NoRows } from '@/ui/NoRows';
import { useOpenChat } from '../../chat/useOpenChat';
import { groupSessionsByDate } from '../groupSessionsByDate';
import { NoSessions } from '../NoSessions';
import { useToday } from '../useToday';
import { logConnectedChatTap } from './events';
import { useCallLogSessions } from './requests';
import { SectionedCallList } from './SectionedCallList';

export function ConnectedCalls({ isActiveTab }: { isActiveTab: boolean }) {
  const query = useCallLogSessions(isActiveTab);
  const sections = groupSessionsByDate(normalizeRawPages(query.data?.pages), useToday());
  const openChat = useOpenChat();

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
      missedCallsData={false}
      loadingSessions={query.isFetchingNextPage}
      onEndReachedCall={() => void loadNextPage(query)}
      handleOnChatClick={(row, index) =>
        row.customer?.user_id && void openChat(row.customer.user_id, () => logConnectedChatTap(row, index))
      }
    />
  );
}
