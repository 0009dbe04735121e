// One module, so that in a browser what they share is loaded once.
export { TherapistDetailScreen } from './detail/TherapistDetailScreen';
export { OngoingSessionDot } from './feed/OngoingSessionDot';
export { TherapistFeedScreen } from './feed/TherapistFeedScreen';
export { QuestionnaireScreen } from './questionnaire/QuestionnaireScreen';
export { QuestionnaireSuccessScreen } from './questionnaire/QuestionnaireSuccessScreen';
