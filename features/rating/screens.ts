// One module, so that in a browser what they share is loaded once.
export { AppFeedbackScreen } from './AppFeedbackScreen';
export { ListenerFeedbackScreen } from './ListenerFeedbackScreen';
export { RatingSheet } from './RatingSheet';
