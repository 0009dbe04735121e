export interface PastSessionsParams {
  /** Which of a host's call logs to show: 0 the connected calls, 1 the missed ones. */
  defaultTabIndex?: number;
}

declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    Recent: { screen: 'PastSessionsScreen'; params?: PastSessionsParams } | undefined;
  }
}
