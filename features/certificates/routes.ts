declare module '@/core/navigation/routeTypes' {
  interface RouteParams {
    CertificatePreview: { fileUri: string };
  }
}

export {};
