import { useState } from 'react';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { CallSwitchEvents, FaceDetectionEvents } from '@/constants/appEvents';
import { SwitchBookingRequestStatus } from '@/constants/enums';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import { globalValues } from '@/core/state/globalValues';
import { numberOf, textOf } from '@/core/utils/values';
import type { Booking } from '../booking';
import type { FaceStatusPayload } from '../face/CustomCallContent';
import type { CallClock } from './callClock';
import type { CustomEventHandlers } from './StreamCommonCustomEventHandler';

interface RunningCall {
  clock: CallClock;
  updateBooking?: (fields: Partial<Booking>) => void;
  showGift: (sent: unknown) => void;
}

const isHost = () => globalValues.getState().isHost;

/** What each custom event does. Both members get the same ones, and each moves their own clock. */
export function useCustomEventHandlers({ clock, updateBooking, showGift }: RunningCall) {
  const [otherFaceStatus, setOtherFaceStatus] = useState<FaceStatusPayload | null>(null);

  const handlers: CustomEventHandlers = {
    onGiftSendOrReceived({ reduce_timer_by, gift }) {
      clock.reduceBy(reduce_timer_by);
      showGift(gift);
    },

    onInCallRechargeSuccess({ source, increment_timer_by }) {
      clock.incrementBy(increment_timer_by);
      if (!isHost() && source === A.RECHARGE_DURING_CALL_SWITCH)
        AppEventEmitter.emit(CallSwitchEvents.IN_CALL_RECHARGE_SUCCESS_DURING_CALL_SWITCH);
    },

    onSwitchVideoRequestReceived(event) {
      AppEventEmitter.emit(CallSwitchEvents.SWITCH_VIDEO_REQUEST_RECEIVED, event);
    },

    // The camera is left to the switch, which knows whether this person has agreed.
    onSwitchVideoResponseReceived(event) {
      AppEventEmitter.emit(CallSwitchEvents.SWITCH_VIDEO_RESPONSE_RECEIVED, event);
      const { status, timer_multiplier, booking_details: details } = event.custom;
      if (numberOf(status) !== SwitchBookingRequestStatus.ACCEPTED) return;
      clock.multiplyBy(timer_multiplier);
      if (details && typeof details === 'object') updateBooking?.(details);
    },

    onFaceDetectionStatusReceived(payload) {
      const status = textOf((payload as { status?: unknown } | null | undefined)?.status);
      if (!status) return;
      // It comes again every few seconds.
      setOtherFaceStatus((held) => (held?.status === status ? held : { status }));
      AppEventEmitter.emit(FaceDetectionEvents.FACE_DETECTION_STATUS, { status });
    },
  };

  return { handlers, otherFaceStatus };
}
