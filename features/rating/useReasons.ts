import { DEFAULT_THRESHOLD, transformFeedbackChipsToReasons, useFetchFeedbackChips } from '@/libs/app-rating';
import { ratingConfig } from './ratingRequest';

/** The reasons that the server offers with each rating, as the library's views ask for them. */
export function useReasons(type: Parameters<typeof useFetchFeedbackChips>[1]['type']) {
  const { data, isFetching, refetch } = useFetchFeedbackChips(ratingConfig, { type });
  const { feedbackChips, appStoreRatingThreshold = DEFAULT_THRESHOLD } = data?.transformed ?? {};
  return {
    /** App ratings above it lead to the store. */
    threshold: appStoreRatingThreshold,
    reasons: transformFeedbackChipsToReasons(feedbackChips),
    isFetching,
    refetch,
  };
}
