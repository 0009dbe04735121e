import { findingTherapist } from '@/assets/animations/therapists';
import { BOOKING_TYPE } from '@/constants/enums';
import { Redirect } from '@/constants/routes';
import { TherapistStrings } from '@/constants/therapistStrings';
import { languageIdsOf } from '@/core/models/user';
import { navigateTo } from '@/core/navigation/navigationService';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useRandomCallConnection } from '../../calls/outgoing/useCallConnection';
import { appointmentService, ongoingAppointment } from '../appointmentRequests';
import { useSessionExit } from '../useReturnToSession';
import { FindingTherapistLayout } from './FindingTherapistLayout';
import { SessionFrame } from './SessionFrame';

/** Rings one free therapist after another, and becomes the session when one answers. */
export function TherapistRandomCallScreen({ route, navigation }: ScreenProps<'TherapistRandomCallScreen'>) {
  const { exclude_experts, sourceBookingId, questionnaire_response_id } = route.params ?? {};
  const { user } = useGlobalContext('user');
  const exitToSession = useSessionExit();

  // Also drops whatever has led here: the questionnaire, a therapist's page, "Try another therapist?".
  const goHome = () => navigation.replace(Redirect.HOME_SCREEN);

  const { inCall, cancelCall } = useRandomCallConnection({
    bookingType: BOOKING_TYPE.VIDEO,
    initialExcludeExperts: exclude_experts,
    initialSourceBookingId: sourceBookingId,
    service: appointmentService({ preferred_languages: languageIdsOf(user), questionnaire_response_id }),
    isTherapistCall: true,
    onNotFound: () => navigation.replace('NoRandomHostFoundScreen', { isTherapistFlow: true }),
    onCancelled: goHome,
    onFailed: () => (ongoingAppointment() ? exitToSession() : goHome()),
    onShutOut: exitToSession,
    onFinished(bookingData) {
      goHome();
      navigateTo('ListenerFeedbackScreen', { bookingData, isTherapistCall: true });
    },
  });

  return (
    <SessionFrame inCall={inCall}>
      <FindingTherapistLayout
        title={TherapistStrings.FINDING_THERAPIST}
        subtitle={TherapistStrings.FINDING_THERAPIST_SUBTITLE}
        lottie={findingTherapist}
        onCancel={cancelCall}
      />
    </SessionFrame>
  );
}
