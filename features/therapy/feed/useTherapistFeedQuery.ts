import { queryOptions, useQuery } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { apiClient } from '@/core/http/apiClient';
import { languageIdsOf } from '@/core/models/user';
import { useStartupConfigurationQuery } from '@/core/query/startupConfiguration';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { listOf } from '@/core/utils/values';
import {
  transformTherapistCardItem,
  type TherapistCardItem,
  type TherapistProfile,
} from '../therapistRecords';

interface FeedAnswer {
  results?: TherapistProfile[];
  metadata?: { is_dual_currency_enabled?: boolean } | null;
}

const getTherapistFeed = (params: { preferred_languages: number[] }) =>
  queryOptions({
    queryKey: [QueryKeys.TherapistFeed, params],
    async queryFn() {
      const { data: raw } = await apiClient.get<FeedAnswer>('/therapists/v1/feed/', {
        params,
        expectsRecord: true,
      });
      if (!Array.isArray(raw.results)) throw new Error('The therapist feed has no results');
      const items = listOf(raw.results)
        .filter(({ id }) => id != null) // nobody could book them
        .map(transformTherapistCardItem);
      const isDualCurrencyEnabled = raw.metadata?.is_dual_currency_enabled === true;
      return { raw, transformed: { items, isDualCurrencyEnabled } };
    },
    // The next poll is the retry.
    retry: false,
  });

/** A therapist as the feed has them by now. It goes on polling beneath the page that shows them. */
export function useLatestTherapist(tapped: TherapistCardItem): TherapistCardItem {
  const { user } = useGlobalContext('user');
  const feed = useQuery({
    ...getTherapistFeed({ preferred_languages: languageIdsOf(user) ?? [] }),
    enabled: false,
  });
  return feed.data?.transformed.items.find(({ id }) => id === tapped.id) ?? tapped;
}

/** The therapists for the customer's languages. They are polled: no socket message changes them. */
export function useTherapistFeedQuery() {
  const { user, isLoggedIn } = useGlobalContext('user', 'isLoggedIn');
  const config = useStartupConfigurationQuery(false).data?.transformed;
  const { data, error, isLoading, isFetched, refetch } = useQuery({
    ...getTherapistFeed({ preferred_languages: languageIdsOf(user) ?? [] }),
    enabled: isLoggedIn && user !== null,
    refetchInterval: (config?.therapistConfig.feedPollingIntervalInSecs ?? 0) * 1000 || false,
  });

  return {
    items: data?.transformed.items ?? [],
    isDualCurrencyEnabled: data?.transformed.isDualCurrencyEnabled ?? false,
    // The cache calls every poll "loading" for as long as none has succeeded.
    isLoading: isLoading && !isFetched,
    /** Of the last load, if none has succeeded yet. */
    error: data ? null : error,
    refetchTherapistFeed: () => void refetch(),
  };
}
