import { useIsFocused } from '@react-navigation/native';
import { queryOptions, useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { QueryKeys } from '@/constants/queryKeys';
import { apiClient } from '@/core/http/apiClient';
import { useIsInFront } from '@/core/navigation/useIsInFront';
import { useOnReconnect } from '@/core/useOnReconnect';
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
  const { data: answer, refetch } = useQuery(getOngoingAppointment);

  useEffect(() => {
    // The tabs and the feed ask at the same moment.
    if (enabled && isFocused) void refetch({ cancelRefetch: false });
  }, [enabled, isFocused, refetch]);

  // Whom the network has put out of a session comes back to the home while it is still away.
  useOnReconnect(() => enabled && isInFront() && void refetch());

  return {
    appointment: (answer?.has_ongoing_appointment === true && answer.data) || null,
    fetchOngoingAppointment: () => refetch(),
  };
}
