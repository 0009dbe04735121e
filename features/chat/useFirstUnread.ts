import { queryOptions, useQuery } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { chatClient } from '@/core/chatClient';
import { afterFirstScreen } from '@/core/firstScreen';
import { queryClient } from '@/core/query/queryClient';
import { useStartupConfigurationQuery } from '@/core/query/startupConfiguration';
import { getUserStreamId } from '@/core/streamUser';
import { isChatActive } from './chatSession';
import { issueChatToken } from './chatToken';

const getToken = queryOptions({
  queryKey: [QueryKeys.FirstUnread, 'token'],
  queryFn: issueChatToken,
  staleTime: ({ state }) => (state.data ? Infinity : 0),
});

const getFirstUnread = queryOptions({
  queryKey: [QueryKeys.FirstUnread],
  async queryFn() {
    await new Promise<void>((goOn) => void afterFirstScreen(goOn));
    const token = (await isChatActive()) ? null : await queryClient.fetchQuery(getToken);
    if (!token) return 0;
    try {
      return await chatClient.unreadCountOf(await getUserStreamId(), token);
    } catch (error) {
      queryClient.removeQueries(getToken); // it may have expired
      throw error;
    }
  },
  refetchOnWindowFocus: 'always',
  refetchOnReconnect: 'always',
});

/**
 * The unread messages of somebody who has never used chat on this install. Nothing else tells them of their first one:
 * the connection, and the pushes that come with it, begin with their first visit of the tab.
 */
export function useFirstUnread(isUnconnected: boolean): number {
  const startUp = useStartupConfigurationQuery(false).data?.transformed;
  const enabled = isUnconnected && startUp?.initializeChatSdk === true;
  const { data = 0 } = useQuery({ ...getFirstUnread, enabled });
  return enabled ? data : 0;
}
