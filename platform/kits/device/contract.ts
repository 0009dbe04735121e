export interface Device {
  /** The browser passes for Android, so that journeys walk the roads that most people take. */
  os(): 'android' | 'ios';
  /** The API level on Android, the system's version on iOS. */
  osVersion(): string;
  app(): { id: string; versionName: string; buildNumber: string };
  hardware(): { manufacturer: string; brand: string; model: string; osName: string; osRelease: string };
  locale(): { languageTag: string; region: string | null; timeZone: string | null };
  /** In bytes. */
  disk(): { total: number; free: number };
  uniqueId(): Promise<string>;
  userAgent(): Promise<string | null>;
  vibrate(ms: number): void;
}
