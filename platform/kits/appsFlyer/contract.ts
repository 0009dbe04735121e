interface AppsFlyerOptions {
  devKey: string;
  appId: string;
  isDebug: boolean;
}

export interface ConversionDelivery {
  data?: Record<string, unknown>;
}

interface DeepLinkResult {
  deepLinkStatus?: string;
  /** The link was pressed before the app was installed. */
  isDeferred?: boolean;
  data?: { link?: string; deep_link_value?: string };
}

export interface AppsFlyer {
  /** Whether the SDK's native part is in this build. */
  isPresent(): boolean;
  start(options: AppsFlyerOptions): Promise<unknown>;
  onConversionData(listener: (delivery: ConversionDelivery) => void): () => void;
  onDeepLink(listener: (result: DeepLinkResult) => void): () => void;
  logEvent(name: string, values: Record<string, unknown>): Promise<unknown>;
  getDeviceId(): Promise<string | null>;
  setCustomerUserId(id: string): void;
  anonymizeUser(anonymize: boolean): void;
}
