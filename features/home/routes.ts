declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    HomeScreen: undefined;
    Home: undefined;
  }
}

export {};
