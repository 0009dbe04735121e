import { mutationOptions, queryOptions } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { apiClient } from '@/core/http/apiClient';

interface Participant {
  name?: string | null;
  profile_pic?: string | null;
}

export interface TherapistAppointment {
  id: number;
  external_call_id: string;
  therapist_profile?: Participant | null;
  customer_profile?: Participant | null;
}

interface OngoingAnswer {
  has_ongoing_appointment: boolean;
  data: TherapistAppointment | null;
}

export const getOngoingAppointment = queryOptions({
  queryKey: [QueryKeys.OngoingAppointment],
  queryFn: async () => (await apiClient.get<OngoingAnswer>('/appointments/ongoing/')).data,
  enabled: false,
});

export const rejoinAppointment = mutationOptions({
  mutationKey: [QueryKeys.RejoinAppointment],
  mutationFn: async (id: number) =>
    (
      await apiClient.post<{ allow_to_join?: boolean }>(`/appointments/${id}/rejoin/`, undefined, {
        expectsRecord: true,
      })
    ).data,
});
