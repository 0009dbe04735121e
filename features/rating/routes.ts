declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    ListenerFeedbackScreen: undefined;
    AppFeedBackScreen: undefined;
  }
}

export {};
