import { mutationOptions, useMutation } from '@tanstack/react-query';
import { useRef } from 'react';
import { QueryKeys } from '@/constants/queryKeys';
import { Redirect } from '@/constants/routes';
import { isCancellation, serverMessageOf } from '@/core/errors';
import { apiClient } from '@/core/http/apiClient';
import { navigateTo } from '@/core/navigation/navigationService';
import { useIsInFront } from '@/core/navigation/useIsInFront';
import { textOf } from '@/core/utils/values';
import { FAILURE_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import { toBooking, type TherapistAppointment } from './appointmentRequests';
import { useOngoingAppointment } from './useOngoingAppointment';

export type OngoingSessionData = ReturnType<typeof toSessionData>;

const toSessionData = (appointment: TherapistAppointment) => ({
  appointment,
  externalCallId: textOf(appointment.external_call_id),
  therapistName: textOf(appointment.therapist_profile?.name) ?? '',
  therapistImage: textOf(appointment.therapist_profile?.profile_pic) ?? '',
  customerName: textOf(appointment.customer_profile?.name) ?? '',
  customerImage: textOf(appointment.customer_profile?.profile_pic) ?? '',
  bookingData: toBooking(appointment),
});

const rejoinAppointment = mutationOptions({
  mutationKey: [QueryKeys.RejoinAppointment],
  mutationFn: async ({ id }: TherapistAppointment) =>
    (
      await apiClient.post<{ allow_to_join?: boolean }>(`/appointments/${id}/rejoin/`, undefined, {
        expectsRecord: true,
      })
    ).data,
});

/** The session that runs without this device, and the way back into it: for the customer and the therapist alike. */
export function useOngoingSession({ enabled = true } = {}) {
  const isInFront = useIsInFront();
  const isRejoining = useRef(false);
  const { showSnackbar } = useSnackbar();
  const { appointment, fetchOngoingAppointment } = useOngoingAppointment(enabled);
  const rejoin = useMutation(rejoinAppointment);
  const sessionData = appointment && toSessionData(appointment);

  function turnAway(reason: string) {
    showSnackbar(reason, ...FAILURE_LOOK);
    void fetchOngoingAppointment();
  }

  function handleRejoin() {
    if (!sessionData || isRejoining.current || !isInFront()) return;
    isRejoining.current = true;
    const { externalCallId, bookingData } = sessionData;
    rejoin.mutate(sessionData.appointment, {
      onSuccess: ({ allow_to_join }) =>
        allow_to_join === true
          ? isInFront() && navigateTo(Redirect.THERAPIST_REJOIN_CALL_SCREEN, { externalCallId, bookingData })
          : turnAway('Session is no longer available to rejoin'),
      onError: (error) =>
        isCancellation(error) ||
        turnAway(serverMessageOf(error) ?? 'Failed to rejoin session. Please try again.'),
      onSettled: () => (isRejoining.current = false),
    });
  }

  /** The answer to a check that is under way then leads nowhere. */
  function callOffRejoin() {
    rejoin.reset();
    isRejoining.current = false;
  }

  return { sessionData, handleRejoin, callOffRejoin, fetchOngoingAppointment };
}
