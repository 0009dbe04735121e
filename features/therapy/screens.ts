// One lazily loaded module: what two of them shared would be loaded at the browser's start.
export { TherapistDetailScreen } from './detail/TherapistDetailScreen';
export { OngoingSessionDot } from './feed/OngoingSessionDot';
export { TherapistFeedScreen } from './feed/TherapistFeedScreen';
export { QuestionnaireScreen } from './questionnaire/QuestionnaireScreen';
export { QuestionnaireSuccessScreen } from './questionnaire/QuestionnaireSuccessScreen';
