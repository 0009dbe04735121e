import type { Call, CallEvents } from '@/platform/kits/videoService/contract';
import { StreamCallEvents, useCallEvents } from '../callEvents';

type CustomEvent = CallEvents['custom'];

/** Nothing that they are given has been checked: any member can send anything. */
export interface CustomEventHandlers {
  onGiftSendOrReceived: (custom: CustomEvent['custom']) => void;
  onInCallRechargeSuccess: (custom: CustomEvent['custom']) => void;
  onSwitchVideoRequestReceived: (event: CustomEvent) => void;
  onSwitchVideoResponseReceived: (event: CustomEvent) => void;
  /** The other side's only. */
  onFaceDetectionStatusReceived: (payload: unknown) => void;
}

export function StreamCommonCustomEventHandler({ call, ...handlers }: { call: Call } & CustomEventHandlers) {
  useCallEvents(call, {
    custom(event) {
      const { custom, user } = event;
      switch (custom?.type) {
        case StreamCallEvents.MIVO_SEND_GIFT:
          return handlers.onGiftSendOrReceived(custom);
        case StreamCallEvents.MIVO_IN_CALL_RECHARGE_SUCCESS:
          return handlers.onInCallRechargeSuccess(custom);
        case StreamCallEvents.MIVO_CALL_TYPE_SWITCH_REQUEST:
          return handlers.onSwitchVideoRequestReceived(event);
        case StreamCallEvents.MIVO_CALL_TYPE_SWITCH_RESPONSE:
          return handlers.onSwitchVideoResponseReceived(event);
        case StreamCallEvents.MIVO_FACE_DETECTION_STATUS:
          if (user.id !== call.currentUserId) handlers.onFaceDetectionStatusReceived(custom.payload);
      }
    },
  });
  return null;
}
