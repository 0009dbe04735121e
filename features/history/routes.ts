declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    Recent: undefined;
  }
}

export {};
