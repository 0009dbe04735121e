import { useEffect, useState } from 'react';
import { logGenericEvent } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { useGlobalContext } from '@/core/state/GlobalContext';
import type { Call } from '@/platform/kits/videoService/contract';
import { ScreenCapturePrevent } from '@/ui/ScreenCapturePrevent';
import { FAILURE_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import { CallScope, useCall, useCallCustomData, useCallState } from '../CallScope';
import { CallLeaveOnUnmount } from '../inCall/CallScreenTest';
import { TavunCallContent } from '../inCall/TavunCallContent';
import { createHostSteps } from './hostSteps';
import { TavunIncomingCallComponent } from './TavunIncomingCallComponent';

/** What the overlay shows of one incoming call: the ring, and then the call itself. */
export function TavunRingingCallContent({ call }: { call: Call }) {
  return (
    <CallScope call={call}>
      <CallLeaveOnUnmount call={call} />
      <ScreenCapturePrevent>
        <RingOrCall />
      </ScreenCapturePrevent>
    </CallScope>
  );
}

function RingOrCall() {
  const call = useCall();
  const isRinging = useCallState(({ callingState }) => callingState === 'ringing');
  const booking = useCallCustomData().bookingDetails ?? null;
  const { isTherapist } = useGlobalContext('isTherapist');
  const { showSnackbar } = useSnackbar();
  const [steps] = useState(() => createHostSteps(call, (message) => showSnackbar(message, ...FAILURE_LOOK)));

  useEffect(() => {
    logGenericEvent(AnalyticsConstants.VIEWED_INCOMING_CALL, { booking_id: booking?.id ?? null });
  }, [booking]);

  if (isRinging) return <TavunIncomingCallComponent onAccept={steps.accept} onDecline={steps.decline} />;
  return (
    <TavunCallContent
      call={call}
      handleCallHangUp={steps.hangUp}
      bookingData={booking}
      finishingBooking={false}
      isTherapistFlow={isTherapist}
    />
  );
}
