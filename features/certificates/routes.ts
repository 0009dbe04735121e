declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    CertificateListingScreen: undefined;
    CertificatePreview: { fileUri: string };
  }
}

export {};
