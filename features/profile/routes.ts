declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    ProfileLanguageSettings: { source?: string } | undefined;
  }
}

export {};
