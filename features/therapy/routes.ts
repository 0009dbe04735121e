import type { BookingId } from '../calls/booking';
import type { Callee, DirectCallParams } from '../calls/makeBooking';
import type { TherapistCardItem } from './therapistRecords';
import type { OngoingSessionData } from './useOngoingSession';

declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    TherapistDetailScreen: { therapist: TherapistCardItem };
    TherapistCallScreen: DirectCallParams;
    /** About the therapist who didn't pick up, and that appointment. */
    FindRandomTherapist:
      | { therapistName?: string | null; excludeExpertId?: Callee['id']; sourceBookingId?: BookingId | null }
      | undefined;
    TherapistRandomCallScreen:
      | {
          exclude_experts?: Callee['id'][];
          sourceBookingId?: BookingId | null;
          questionnaire_response_id?: number;
        }
      | undefined;
    /** Both only for its events. */
    TherapistQuestionnaire: { screen_name?: string; source?: string } | undefined;
    TherapistQuestionnaireSuccess: { message?: string; questionnaire_response_id?: number } | undefined;
    TherapistRejoinCallScreen: Pick<OngoingSessionData, 'externalCallId' | 'bookingData'>;
  }
}
