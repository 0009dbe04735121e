interface InstallReferrerInfo {
  installReferrer: string | null;
  referrerClickTimestampSeconds: number | string;
  installBeginTimestampSeconds: number | string;
}

export interface InstallReferrer {
  /** What Google Play knows about this install; null when it reports an error, and outside Android. */
  read(): Promise<InstallReferrerInfo | null>;
}
