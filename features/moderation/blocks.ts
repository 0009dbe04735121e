import { useInfiniteQuery } from '@tanstack/react-query';
import { EventEmitterEvents } from '@/constants/appEvents';
import { QueryKeys } from '@/constants/queryKeys';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import { apiClient } from '@/core/http/apiClient';
import { cursorPagedList, type CursorPage } from '@/core/query/cursorPages';
import { queryClient } from '@/core/query/queryClient';
import { orLook } from '@/core/settle';
import { listOf, numberOf, textOf } from '@/core/utils/values';
import { reloadHistory } from './reloadHistory';
import type { BlockReportPayload } from './report/complaint';

const LIST = '/reporting/blocked-users/';

type RawPage = CursorPage<Partial<Record<'id' | 'name' | 'thumb_url', unknown>>>;

const transformBlockedUserList = (page: RawPage) => ({
  results: listOf(page.results).map((row) => ({
    /** The user id, which unblocking sends. */
    id: numberOf(row.id) ?? 0,
    name: textOf(row.name) ?? '',
    thumbUrl: textOf(row.thumb_url) ?? '',
  })),
});

export type BlockedUserItem = ReturnType<typeof transformBlockedUserList>['results'][number];

const getBlockedUserList = cursorPagedList({
  queryKey: [QueryKeys.BlockedUserList],
  path: LIST,
  transform: transformBlockedUserList,
});

export const useBlockedUsers = () => useInfiniteQuery({ ...getBlockedUserList, refetchOnMount: 'always' });

async function isBlocked(userId: number): Promise<boolean> {
  for (let page: string | null | undefined = LIST; page;) {
    const { data }: { data: RawPage } = await apiClient.get(page, { expectsRecord: true });
    if (listOf(data.results).some(({ id }) => numberOf(id) === userId)) return true;
    page = data.next;
  }
  return false;
}

/** Gives what the server says about it. */
export const blockUser = (complaint: BlockReportPayload): Promise<string | null> =>
  orLook(
    apiClient
      .post<{ message?: unknown } | null>(LIST, complaint, { isRepeatable: true })
      .then(({ data }) => textOf(data?.message)),
    async () => ((await isBlocked(complaint.accused_user)) ? 'Successfully blocked' : undefined),
  );

/** By the user id, or a host's stream id. */
export const unblockUser = (accused_user_id: number | string | null | undefined): Promise<unknown> =>
  orLook(
    apiClient.post('/reporting/blocked-users/unblock/', { accused_user_id }, { isRepeatable: true }),
    async () => !(await isBlocked(Number(accused_user_id))) || undefined,
  );

/**
 * For after a block, an unblock or a report: what the server tells of people may have changed in the feed, the chats, the
 * history and the list of blocked people.
 */
export async function spreadBlockChange(blockedStreamId: string | null): Promise<void> {
  AppEventEmitter.emit(EventEmitterEvents.BLOCK_CHANGED, blockedStreamId);
  await Promise.all([
    reloadHistory(),
    queryClient.invalidateQueries({ queryKey: getBlockedUserList.queryKey }),
  ]);
}
