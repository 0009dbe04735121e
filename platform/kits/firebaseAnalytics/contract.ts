type ConsentKind = 'analytics_storage' | 'ad_storage' | 'ad_user_data' | 'ad_personalization';

export interface FirebaseAnalytics {
  logEvent(name: string, properties?: Record<string, unknown>): Promise<void>;
  logPurchase(purchase: {
    value: number;
    currency: string;
    extraParams: Record<string, string>;
  }): Promise<void>;
  setUserId(id: string): Promise<void>;
  setUserProperties(properties: Record<string, string>): Promise<void>;
  /** Both outlive the process. */
  forgetUser(propertyNames: string[]): Promise<void>;
  setConsent(consent: Record<ConsentKind, boolean>): Promise<void>;
}
