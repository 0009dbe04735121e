import type { LibraryClient } from '../requests';

const AppRatingApiPath = {
  GET_FEEDBACK_CHIPS: 'feedbacks/',
  SUBMIT_APP_RATING: 'feedbacks/app-rating/',
  SUBMIT_APP_STORE_RATING: 'feedbacks/app-store-rating/',
  SUBMIT_LISTENER_FEEDBACK: 'bookings/feedback/',
};

export interface AppRatingConfig {
  client: LibraryClient;
  paths: Record<
    'getFeedbackChips' | 'submitAppRating' | 'submitAppStoreRating' | 'submitListenerFeedback',
    string
  >;
}

export const createDuviZovRatingConfig = (client: LibraryClient): AppRatingConfig => ({
  client,
  paths: {
    getFeedbackChips: AppRatingApiPath.GET_FEEDBACK_CHIPS,
    submitAppRating: AppRatingApiPath.SUBMIT_APP_RATING,
    submitAppStoreRating: AppRatingApiPath.SUBMIT_APP_STORE_RATING,
    submitListenerFeedback: AppRatingApiPath.SUBMIT_LISTENER_FEEDBACK,
  },
});

/** The editions share their paths. */
export const createTavunAppRatingConfig = createDuviZovRatingConfig;
