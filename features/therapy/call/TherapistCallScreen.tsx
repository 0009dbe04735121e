import { callingTherapist } from '@/assets/animations/therapists';
import { Redirect } from '@/constants/routes';
import { Strings } from '@/constants/strings';
import type { ScreenProps } from '@/core/navigation/routeTypes';
import type { BookingId } from '../../calls/booking';
import { useCallConnection } from '../../calls/outgoing/useCallConnection';
import { appointmentService, ongoingAppointment } from '../appointmentRequests';
import { useSessionExit } from '../useReturnToSession';
import { FindingTherapistLayout } from './FindingTherapistLayout';
import { SessionFrame } from './SessionFrame';

/** Rings one chosen therapist, and becomes the session when they answer. */
export function TherapistCallScreen({ route, navigation }: ScreenProps<'TherapistCallScreen'>) {
  const { expert } = route.params;
  const exitToSession = useSessionExit();

  const offerAnother = (sourceBookingId: BookingId | null) =>
    navigation.replace(Redirect.FIND_RANDOM_THERAPIST, {
      therapistName: expert.name,
      excludeExpertId: expert.id,
      sourceBookingId,
    });

  const { inCall, cancelCall } = useCallConnection({
    ...route.params,
    service: appointmentService(),
    isTherapistCall: true,
    onNotFound: ({ id }) => offerAnother(id ?? null),
    onRejected: ({ id }) => offerAnother(id ?? null),
    onCallNotCreated: () => offerAnother(null),
    onCancelled: () => navigation.goBack(),
    onFailed: () => (ongoingAppointment() ? exitToSession() : navigation.goBack()),
    onShutOut: exitToSession,
    onFinished: (bookingData) =>
      navigation.replace('ListenerFeedbackScreen', { bookingData, isTherapistCall: true }),
  });

  return (
    <SessionFrame inCall={inCall}>
      <FindingTherapistLayout
        title={Strings.CONNECTING}
        subtitle={Strings.PLEASE_WAIT_WE_ARE_CONNECTING_YOU_WITH(expert.name ?? '')}
        lottie={callingTherapist}
        onCancel={cancelCall}
      />
    </SessionFrame>
  );
}
