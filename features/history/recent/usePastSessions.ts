import { useInfiniteQuery } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { cursorPagedList } from '@/core/query/cursorPages';
import { queryClient } from '@/core/query/queryClient';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { handleSessionSocketMessage } from '../../availability/sessionMessages';
import { useSocketMessages } from '../../availability/useSocketMessages';
import { transformPastSessionApiResponse } from './pastSessionModel';

const getPastSessions = (isHost: boolean) =>
  cursorPagedList({
    queryKey: [QueryKeys.PastSessions, { isHost }],
    path: '/customers/bookings/',
    transform: transformPastSessionApiResponse,
  });

/** A customer's past sessions, in which the socket keeps each host's availability up to date. */
export function usePastSessions(enabled = true) {
  const isHost = Boolean(useGlobalContext('isHost').isHost);
  const list = getPastSessions(isHost);
  const query = useInfiniteQuery({ ...list, enabled });

  useSocketMessages((event) => {
    if (!isHost) handleSessionSocketMessage(event);
  });

  const refetchPastSessions = () => queryClient.invalidateQueries({ queryKey: list.queryKey, exact: true });
  return { query, refetchPastSessions };
}
