import type { TRIGGER_SOURCE } from '@/libs/app-rating/enums';

export type TriggerSource = (typeof TRIGGER_SOURCE)[keyof typeof TRIGGER_SOURCE];

declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    /** The booking, or appointment, of the call that has just ended. */
    ListenerFeedbackScreen: { bookingData: { id: number | string }; isTherapistCall?: boolean } | undefined;
    /** What made the app ask; without it, a booking. */
    AppFeedBackScreen:
      { triggerSource?: TriggerSource; triggerEntityId?: number; triggerEntityType?: string } | undefined;
  }
}
