import { useIsFocused } from '@react-navigation/native';
import { queryOptions, useQuery } from '@tanstack/react-query';
import { use, useEffect, useEffectEvent, useState } from 'react';
import { EventEmitterEvents } from '@/constants/appEvents';
import { QueryKeys } from '@/constants/queryKeys';
import { apiClient } from '@/core/http/apiClient';
import { useIsInFront } from '@/core/navigation/useIsInFront';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useAppEvent } from '@/core/useAppEvent';
import { useOnReconnect } from '@/core/useOnReconnect';
import { numberOf } from '@/core/utils/values';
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

/** Without its id, a session can be neither rejoined nor ended. */
const appointmentOf = ({ has_ongoing_appointment, data }: OngoingAnswer) =>
  has_ongoing_appointment === true && data && numberOf(data.id) !== undefined ? data : null;

/** The therapy session that still runs without this device, looked for at every focus. All callers share one answer. */
export function useOngoingAppointment(enabled = true) {
  const isFocused = useIsFocused();
  const isInFront = useIsInFront();
  const { data: answer, isError, refetch } = useQuery(getOngoingAppointment);

  useEffect(() => {
    // The tabs and the feed ask at the same moment.
    if (enabled && isFocused) void refetch({ cancelRefetch: false });
  }, [enabled, isFocused, refetch]);

  // Whom the network has put out of a session comes back to the home while it is still away.
  useOnReconnect(() => enabled && isInFront() && void refetch());
  // A network that is there but carries nothing never "returns": then a pull is the way back.
  useAppEvent(EventEmitterEvents.RELOAD_OUTDATED, () => isError && void refetch({ cancelRefetch: false }));

  const endedCallId = useTherapistsLastCall(() => void refetch());
  const appointment = answer ? appointmentOf(answer) : null;
  const isOver = endedCallId !== undefined && appointment?.external_call_id === endedCallId;

  return { appointment: isOver ? null : appointment, fetchOngoingAppointment: () => refetch() };
}

/**
 * A therapist's call lies above her home, which gets no focus when she is put out of it: `onLost` tells of that. The
 * answer is the id of the call that has ended last, as she hears of an end before the customer has reported it.
 */
function useTherapistsLastCall(onLost: () => void) {
  const client = use(VideoClientContext);
  const { isTherapist } = useGlobalContext('isTherapist');
  const [endedCallId, setEndedCallId] = useState<string>();
  const handleLost = useEffectEvent(onLost);

  useEffect(() => {
    if (!isTherapist) return undefined;
    return client?.calls.subscribe((calls, before) => {
      for (const gone of before.filter((call) => !calls.includes(call))) {
        if (gone.state.getState().hasEnded) setEndedCallId(gone.id);
        else handleLost();
      }
    });
  }, [isTherapist, client]);

  return endedCallId;
}
