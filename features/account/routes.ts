declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    BlockedScreen: undefined;
    AccountSettingScreen: undefined;
    AccountDeletion: undefined;
    ReportOverviewScreen: undefined;
  }
}

export {};
