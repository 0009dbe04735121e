import { useInfiniteQuery } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { describeError, isCancellation } from '@/core/errors';
import { cursorPagedList, type CursorPage } from '@/core/query/cursorPages';
import { listOf, numberOf, textOf } from '@/core/utils/values';

type RawPage = CursorPage<Partial<Record<'id' | 'name' | 'thumb_url', unknown>>>;

export interface BlockedUserItem {
  /** The user id, which unblocking sends. */
  id: number;
  name: string;
  thumbUrl: string;
}

const transformBlockedUserList = (page: RawPage) => ({
  results: listOf(page.results).map((row): BlockedUserItem => ({
    id: numberOf(row.id) ?? 0,
    name: textOf(row.name) ?? '',
    thumbUrl: textOf(row.thumb_url) ?? '',
  })),
});

export const getBlockedUserList = cursorPagedList({
  queryKey: [QueryKeys.BlockedUserList],
  path: '/reporting/blocked-users/',
  transform: transformBlockedUserList,
  onFailure(error): RawPage {
    if (isCancellation(error)) throw error;
    console.warn('Error in fetching blocked users', describeError(error));
    return { results: [] };
  },
});

export const useBlockedUsers = () => useInfiniteQuery({ ...getBlockedUserList, refetchOnMount: 'always' });
