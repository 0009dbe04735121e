import { useIsFocused } from '@react-navigation/native';
import { queryOptions, useQuery } from '@tanstack/react-query';
import { use, useEffect } from 'react';
import { EventEmitterEvents } from '@/constants/appEvents';
import { QueryKeys } from '@/constants/queryKeys';
import { apiClient } from '@/core/http/apiClient';
import { useIsInFront } from '@/core/navigation/useIsInFront';
import { useAppEvent } from '@/core/useAppEvent';
import { useOnReconnect } from '@/core/useOnReconnect';
import { VideoClientContext } from '../calls/VideoClientProvider';
import type { TherapistAppointment } from './appointmentRequests';

interface OngoingAnswer {
  has_ongoing_appointment?: boolean;
  data?: TherapistAppointment | null;
}

const getOngoingAppointment = queryOptions({
  queryKey: [QueryKeys.OngoingAppointment],
  queryFn: async () =>
    (await apiClient.get<OngoingAnswer>('/appointments/ongoing/', { expectsRecord: true })).data,
  enabled: false,
});

/** The therapy session that still runs without this device, looked for at every focus. All callers share one answer. */
export function useOngoingAppointment(enabled = true) {
  const isFocused = useIsFocused();
  const isInFront = useIsInFront();
  const client = use(VideoClientContext);
  const { data: answer, isError, refetch } = useQuery(getOngoingAppointment);

  useEffect(() => {
    // The tabs and the feed ask at the same moment.
    if (enabled && isFocused) void refetch({ cancelRefetch: false });
  }, [enabled, isFocused, refetch]);

  // Whom the network has put out of a session comes back to the home while it is still away.
  useOnReconnect(() => enabled && isInFront() && void refetch());
  // A network that is there but carries nothing never "returns": then a pull is the way back.
  useAppEvent(EventEmitterEvents.RETRY_FAILED_LOADS, () => isError && void refetch({ cancelRefetch: false }));

  // A therapist's call lies above her home, which gets no focus when she is put out of it. After an end we don't
  // ask: the customer may not have reported it yet, and the card would offer a session that is over.
  useEffect(() => {
    if (!enabled || !isFocused) return undefined;
    return client?.calls.subscribe((calls, before) => {
      if (before.some((call) => !calls.includes(call) && !call.state.getState().hasEnded)) void refetch();
    });
  }, [enabled, isFocused, client, refetch]);

  return {
    appointment: (answer?.has_ongoing_appointment === true && answer.data) || null,
    fetchOngoingAppointment: () => refetch(),
  };
}
