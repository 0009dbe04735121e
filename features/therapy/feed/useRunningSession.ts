import { use, useEffect, useEffectEvent, useRef } from 'react';
import { BOOKING_ENDED_BY, BOOKING_STATUS } from '@/constants/enums';
import { endCall, leaveCall } from '../../calls/endCall';
import { createStatusSender } from '../../calls/statusSender';
import { VideoClientContext } from '../../calls/VideoClientProvider';
import { appointmentService } from '../appointmentRequests';
import { trackOngoingSessionCardViewed, trackRejoinCallCta } from '../events';
import { useOngoingSession } from '../useOngoingSession';
import { trackingParamsOf } from './trackingParams';

/** The customer's side of a session that runs without them: they can also end it from outside the call. */
export function useRunningSession() {
  const { sessionData, handleRejoin, callOffRejoin, fetchOngoingAppointment } = useOngoingSession();
  const client = use(VideoClientContext);
  const isEnding = useRef(false);

  function withSession(track: typeof trackRejoinCallCta) {
    const params = sessionData && trackingParamsOf(sessionData.appointment);
    if (params) track(params);
  }

  const trackViewed = useEffectEvent(() => withSession(trackOngoingSessionCardViewed));
  const appointmentId = sessionData?.appointment.id;
  useEffect(() => trackViewed(), [appointmentId]);

  async function handleEndSession() {
    if (!sessionData?.externalCallId || isEnding.current) return;
    isEnding.current = true;
    callOffRejoin();
    const call = client?.call('default', sessionData.externalCallId);
    if (call) {
      await endCall(call);
      void leaveCall(call); // or the client would keep it
    }
    await createStatusSender(appointmentService(), sessionData.bookingData).end({
      status: BOOKING_STATUS.FINISHED,
      ended_by: BOOKING_ENDED_BY.CUSTOMER,
    });
    await fetchOngoingAppointment();
    isEnding.current = false;
  }

  function rejoin() {
    if (!isEnding.current) handleRejoin();
  }

  function rejoinFromCard() {
    withSession(trackRejoinCallCta);
    rejoin();
  }

  return { sessionData, rejoin, rejoinFromCard, end: () => void handleEndSession() };
}
