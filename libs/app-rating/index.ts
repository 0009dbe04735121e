export { createDuviZovRatingConfig, createTavunAppRatingConfig } from './config';
export { FEEDBACK_TYPE, RATING_STATUS, RatingState, TRIGGER_SOURCE } from './enums';
export { ThemedRatingBottomSheet } from './RatingBottomSheet';
export { ThemedRatingScreen } from './RatingScreen';
export {
  useFetchFeedbackChips,
  useSubmitAppRating,
  useSubmitAppStoreRating,
  useSubmitListenerFeedback,
  type AppRatingRequest,
} from './requests';
export { buildExperienceTitle } from './strings';
export { DEFAULT_THRESHOLD, transformFeedbackChipsToReasons } from './transforms';
