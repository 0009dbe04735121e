declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    CertificateListingScreen: undefined;
    CertificatePreview: undefined;
  }
}

export {};
