import { useInfiniteQuery } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { cursorPagedList, type CursorPage } from '@/core/query/cursorPages';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { textOf } from '@/core/utils/values';
import { rowsOf, transformCall, transformChat, type RawItem } from '../items';

/** One of the lists, loaded anew at every opening. */
function useSessions<Raw extends RawItem, Session>(
  name: string,
  path: string,
  transform: (raw: Raw) => Session,
) {
  const { isHost } = useGlobalContext('isHost');
  const endpoint = `help-and-support/${path}/${isHost ? 'experts' : 'customers'}/`;
  const list = cursorPagedList({
    queryKey: [name, { endpoint, isHost }],
    path: endpoint,
    transform: ({ results, description }: CursorPage<Raw> & { description?: string | null }) => ({
      results: rowsOf(results, transform),
      description: textOf(description),
    }),
  });
  return useInfiniteQuery({ ...list, refetchOnMount: 'always' });
}

export const useCallSupport = () => useSessions(QueryKeys.CallSupportList, 'bookings', transformCall);
export const useChatSupport = () => useSessions(QueryKeys.ChatSupportList, 'chat-sessions', transformChat);
