import type { DirectCallParams } from '../calls/makeBooking';
import type { OngoingSessionData } from './useOngoingSession';

declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    TherapistDetailScreen: undefined;
    TherapistCallScreen: DirectCallParams;
    FindRandomTherapist: undefined;
    TherapistRandomCallScreen: undefined;
    TherapistQuestionnaire: undefined;
    TherapistQuestionnaireSuccess: undefined;
    TherapistRejoinCallScreen: Pick<OngoingSessionData, 'externalCallId' | 'bookingData'>;
  }
}
