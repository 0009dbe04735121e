import { infiniteQueryOptions } from '@tanstack/react-query';
import type { EventPropertyMap } from '@/analytics/events';
import { QueryKeys } from '@/constants/queryKeys';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import type { FeedCard } from '@/core/models/host';
import { languageIdsOf } from '@/core/models/user';
import { globalValues } from '@/core/state/globalValues';
import { listOf } from '@/core/utils/values';

interface HostFeedPage {
  results?: FeedCard[];
  page_size?: number;
  metadata?: { is_dual_currency_enabled?: boolean; analytics_properties?: EventPropertyMap };
}

/** Also those who were left out, or every later page would bring them again. */
const idsOf = (pages: HostFeedPage[]) =>
  pages.flatMap(({ results }) => listOf(results).flatMap(({ id }) => id ?? []));

/** Pages as the server has sent them. What has changed since is in the feed's store. */
export const getFeedPages = infiniteQueryOptions({
  queryKey: [QueryKeys.HomeFeed],
  async queryFn({ pageParam: { page, shownIds }, signal }) {
    const { data } = await retryingApiClient.get<HostFeedPage>(`mivo/experts/feed/?page=${page}`, {
      params: {
        preferred_languages: languageIdsOf(globalValues.getState().user),
        exclude_experts: page === 1 ? undefined : shownIds,
      },
      expectsRecord: true,
      signal,
    });
    return data;
  },
  initialPageParam: { page: 1, shownIds: [] as number[] },
  getNextPageParam: ({ results, page_size }, pages) =>
    results?.length === page_size
      ? { page: pages.length + 1, shownIds: [...new Set(idsOf(pages))] }
      : undefined,
  retry: false, // the client is patient enough
  staleTime: 0,
  gcTime: 0,
  refetchOnReconnect: false, // the socket's return says it better
  structuralSharing: false, // a page like the last one is news, too, to cards that have changed meanwhile
});
