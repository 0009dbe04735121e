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
  ({ next, previous, results, description }: RawPage<Raw>) => ({
    next,
    previous,
    results: listOf(results).map((raw) => ({ ...transformRow(raw), id: String(raw.id) })),
    description: textOf(description),
  });

function sessionList<Raw extends { id?: Id | null }, Row>(
  name: string,
  path: string,
  transformRow: (raw: Raw) => Row,
) {
  const transform = pageOf(transformRow);
  return (isHost: boolean) => {
    const endpoint = `help-and-support/${path}/${isHost ? 'experts' : 'customers'}/`;
    return cursorPagedList({ queryKey: [name, { endpoint, isHost }], path: endpoint, transform });
  };
}

const getCallSupportList = sessionList(QueryKeys.CallSupportList, 'bookings', transformCall);
const getChatSupportList = sessionList(QueryKeys.ChatSupportList, 'chat-sessions', transformChat);

export function useCallSupport() {
  const { isHost } = useGlobalContext('isHost');
  return useInfiniteQuery({ ...getCallSupportList(Boolean(isHost)), refetchOnMount: 'always' });
}

export function useChatSupport() {
  const { isHost } = useGlobalContext('isHost');
  return useInfiniteQuery({ ...getChatSupportList(Boolean(isHost)), refetchOnMount: 'always' });
}
