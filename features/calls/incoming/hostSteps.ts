import { revertDeviceMetricsToGlobalMode } from '@/analytics/deviceHealth/deviceMetrics';
import { logConversionEvent, logGenericEvent, logTapEvent } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { Strings } from '@/constants/strings';
import { attempt, logError } from '@/core/errors';
import { withinTime } from '@/core/utils/withinTime';
import type { Call } from '@/platform/kits/videoService/contract';
import { bookingOf } from '../booking';
import { StreamCallEvents } from '../callEvents';
import { BOOKING_WAIT_MS, endForGood, hasLeft, leaveCall, PARTING_WAIT_MS } from '../endCall';
import { forAMoment } from '../forAMoment';
import { messageOf } from '../setupCall';

/** Less than the moment after which she leaves: the end must be on its way by then. */
const FAREWELL_MS = 500;

/** What the person who is called can do. The booking is the caller's: nothing here updates it. */
export function createHostSteps(call: Call, showFailure: (message: string) => void) {
  // A second join would fail, and take the first one down with it.
  let hasAnswered = false;
  let isHangingUp = false;

  async function answer(tap: string, work: () => Promise<void>, failure: { event: string; message: string }) {
    if (hasAnswered) return;
    hasAnswered = true;
    logTapEvent(tap, {
      screen_name: AnalyticsConstants.INCOMING_CALL_SCREEN,
      booking_id: bookingOf(call)?.id ?? null,
    });
    try {
      await work();
    } catch (error) {
      const { callingState, hasEnded } = call.state.getState();
      // A phone's join also waits for microphone and camera, and may ask for them. The call itself runs by then.
      if (callingState === 'joined' || callingState === 'reconnecting')
        return logError('Error joining:', error);
      logConversionEvent(failure.event, { call_id: call.id, error_message: messageOf(error) });
      // A call that is over by now needs no second try.
      if (hasEnded) return;
      showFailure(failure.message);
      await leaveCall(call);
      hasAnswered = false;
    }
  }

  return {
    accept: () =>
      answer(
        AnalyticsConstants.TAP_ACCEPT_INCOMING_CALL,
        () => withinTime(BOOKING_WAIT_MS, () => call.join()),
        {
          event: AnalyticsConstants.CALL_ACCEPT_FAILED,
          message: Strings.CALL_ACCEPT_FAILED,
        },
      ),

    decline: () =>
      answer(
        AnalyticsConstants.TAP_REJECT_INCOMING_CALL,
        async () => {
          if (!hasLeft(call)) await withinTime(PARTING_WAIT_MS, () => call.leave({ reject: true }));
        },
        { event: AnalyticsConstants.CALL_REJECT_FAILED, message: Strings.CALL_REJECT_FAILED },
      ),

    /** She is away after a moment, and the end goes on by itself. */
    hangUp: async () => {
      void revertDeviceMetricsToGlobalMode();
      if (isHangingUp || hasLeft(call)) return;
      isHangingUp = true;
      await forAMoment(endWithFarewell(call));
      await leaveCall(call);
    },
  };
}

async function endWithFarewell(call: Call): Promise<void> {
  const farewell = {
    type: StreamCallEvents.HOST_TAVUN_CALL_ENDED,
    payload: { message: 'Host has ended the call' },
  };
  await attempt('Error saying farewell:', () =>
    withinTime(FAREWELL_MS, () => call.sendCustomEvent(farewell)),
  );
  logGenericEvent(AnalyticsConstants.HOST_HANDLE_HUNG_CALL, {
    call_id: call.id,
    user_id: call.currentUserId,
  });
  await endForGood(call);
}
