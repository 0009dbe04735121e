import { useInfiniteQuery } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { cursorPagedList, type CursorPage } from '@/core/query/cursorPages';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { listOf, textOf } from '@/core/utils/values';
import type { Id } from '../types';
import { transformCall, transformChat } from './sessionRows';

type RawPage<Raw> = CursorPage<Raw> & { description?: string | null };

/** Rows are complete when they arrive: as long as they stay the same objects, a list doesn't draw them again. */
const pageOf =
  <Raw extends { id?: Id | null }, Row>(transformRow: (raw: Raw) => Row) =>
  ({ results, description }: RawPage<Raw>) => ({
    results: listOf(results).map((raw) => ({ ...transformRow(raw), id: String(raw.id) })),
    description: textOf(description),
  });

/** The hook that loads one of the lists, anew at every opening. */
function sessionList<Raw extends { id?: Id | null }, Row>(
  name: string,
  path: string,
  transformRow: (raw: Raw) => Row,
) {
  const transform = pageOf(transformRow);
  return function useSessions() {
    const { isHost } = useGlobalContext('isHost');
    const endpoint = `help-and-support/${path}/${isHost ? 'experts' : 'customers'}/`;
    const list = cursorPagedList({ queryKey: [name, { endpoint, isHost }], path: endpoint, transform });
    return useInfiniteQuery({ ...list, refetchOnMount: 'always' });
  };
}

export const useCallSupport = sessionList(QueryKeys.CallSupportList, 'bookings', transformCall);
export const useChatSupport = sessionList(QueryKeys.ChatSupportList, 'chat-sessions', transformChat);
