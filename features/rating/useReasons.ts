import { useRetryFailedLoad } from '@/core/useRetryFailedLoad';
import { DEFAULT_THRESHOLD, transformFeedbackChipsToReasons, useFetchFeedbackChips } from '@/libs/app-rating';
import { ratingConfig } from './ratingConfig';

/** The reasons that the server offers with each rating, as the library's views ask for them. */
export function useReasons(type: Parameters<typeof useFetchFeedbackChips>[1]['type']) {
  const { data, isFetching, error, refetch } = useFetchFeedbackChips(ratingConfig, { type });
  useRetryFailedLoad(error !== null, refetch);
  const chips = data?.transformed.feedbackChips;
  return {
    /** App ratings above it lead to the store. */
    threshold: data?.transformed.appStoreRatingThreshold ?? DEFAULT_THRESHOLD,
    isFetching,
    refetch,
    // Another function once other chips have come: the full-screen view then asks again.
    onFetchReasons: async () => transformFeedbackChipsToReasons(chips),
  };
}
