declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    Profile: undefined;
    ProfileScreen: undefined;
    EditProfileScreen: undefined;
    ProfileLanguageSettings: { source?: string } | undefined;
  }
}

export {};
