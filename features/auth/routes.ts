declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    LoginScreen: { source?: string } | undefined;
  }
}

export {};
