import { infiniteQueryOptions, useInfiniteQuery, useQueryClient } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { apiClient } from '@/core/http/apiClient';
import { nextPageNumber, toStoredPage, type AvatarGender, type AvatarsPage } from './catalogue';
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
  const pages = query.data?.pages ?? [];
  const [first] = pages;
  const avatarsOf = (gender: AvatarGender) =>
    first ? pages.flatMap((page) => page.avatars?.[gender] ?? []) : localAvatarData[gender];

  async function fetchNextPage() {
    // A running reload is left to finish: it may bring another selected avatar.
    if (query.hasNextPage) await query.fetchNextPage({ cancelRefetch: false });
  }

  return {
    avatars: { Male: avatarsOf('Male'), Female: avatarsOf('Female') },
    selectedAvatar: first?.selectedAvatar,
    isBuiltIn: !first,
    loading: query.isLoading,
    /** Unlike `loading`, not again when a failed load is repeated after the network has come back. */
    isFirstLoad: query.isLoading && !query.isFetchedAfterMount,
    fetchNextPage,
    resetData: () => client.removeQueries({ queryKey: getAvatars.queryKey, exact: true }),
  };
}
