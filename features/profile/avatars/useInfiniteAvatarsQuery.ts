import { infiniteQueryOptions, useInfiniteQuery, useQueryClient } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { apiClient } from '@/core/http/apiClient';
import { nextPageNumber, toStoredPage, type AvatarsPage, type StoredAvatarsPage } from './catalogue';
import { localAvatarData } from './localAvatarData';

const getAvatars = infiniteQueryOptions({
  queryKey: [QueryKeys.AvatarsConfig],
  async queryFn({ pageParam: page }) {
    const { data } = await apiClient.get<AvatarsPage | null>('/mivo/onboarding/avatars/', {
      params: { page },
    });
    return toStoredPage(data || {}, page);
  },
  initialPageParam: 1,
  getNextPageParam: nextPageNumber,
  refetchOnMount: 'always',
});

/** The server's catalogue, page by page; the built-in one while no page is loaded. */
export function useInfiniteAvatarsQuery(enabled = true) {
  const client = useQueryClient();
  const query = useInfiniteQuery({ ...getAvatars, enabled });
  const pages: StoredAvatarsPage[] = query.data?.pages ?? [localAvatarData];
  const { selectedAvatar, total_male_avatars, total_female_avatars, page_size } = pages[0]!;

  async function fetchNextPage() {
    // A running reload is left to finish: it may bring another selected avatar.
    if (query.hasNextPage) await query.fetchNextPage({ cancelRefetch: false });
  }

  return {
    ...query,
    avatars: {
      Male: pages.flatMap((page) => page.avatars?.Male ?? []),
      Female: pages.flatMap((page) => page.avatars?.Female ?? []),
    },
    selectedAvatar,
    totalAvatars: { Male: total_male_avatars, Female: total_female_avatars },
    pageSize: page_size,
    currentPage: pages.length,
    isBuiltIn: !query.data,
    loading: query.isLoading,
    /** Unlike `loading`, not again when a failed load is repeated after the network has come back. */
    isFirstLoad: query.isLoading && !query.isFetchedAfterMount,
    fetchNextPage,
    resetData: () => client.removeQueries({ queryKey: getAvatars.queryKey, exact: true }),
  };
}
