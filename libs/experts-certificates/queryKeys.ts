export const QUERY_KEYS = {
  certificates: ['certificates'],
  certificateInfo: (hostId: number | undefined) => ['certificate-info', hostId],
} as const;
