declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    IntroSlider: undefined;
    GenderSelectionScreen: undefined;
    LanguageSelectionScreen: undefined;
  }
}

export {};
