export { createDuviZovRatingConfig, createTavunAppRatingConfig, type AppRatingConfig } from './config';
export { AppRatingSource, FEEDBACK_TYPE, RATING_STATUS, RatingState, TRIGGER_SOURCE } from './enums';
export { ThemedRatingBottomSheet } from './RatingBottomSheet';
export { ThemedRatingScreen } from './RatingScreen';
export { transformFeedbackChipsToReasons } from './reasons';
export {
  convertCamelKeysToSnakeCase,
  useFetchFeedbackChips,
  useSubmitAppRating,
  useSubmitAppStoreRating,
  useSubmitListenerFeedback,
} from './requests';
export { buildExperienceTitle } from './strings';
export type { AppRatingTheme } from './theme';
