declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    /** The booking, or appointment, of the call that has just ended. */
    ListenerFeedbackScreen: { bookingData: { id: number | string }; isTherapistCall?: boolean } | undefined;
    AppFeedBackScreen: undefined;
  }
}

export {};
