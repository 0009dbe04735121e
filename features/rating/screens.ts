// One module, so that in a browser what they share is loaded once.
export { AppFeedbackScreen } from './AppFeedbackScreen';
export { AppRatingBottomSheet } from './AppRatingBottomSheet';
export { ListenerFeedbackScreen } from './ListenerFeedbackScreen';
