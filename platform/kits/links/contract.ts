/** Opens whatever it is given: addresses go through core/utils/openUrl.ts, which refuses the dangerous ones. */
export interface Links {
  open(url: string): Promise<void>;
  canOpen(url: string): Promise<boolean>;
  hasInAppBrowser(): Promise<boolean>;
  openInApp(url: string): Promise<void>;
  openAppSettings(): Promise<void>;
  /** The link that started the app. */
  launchUrl(): Promise<string | null>;
  /** Links that arrive while the app runs. */
  onLink(listener: (url: string) => void): () => void;
}
