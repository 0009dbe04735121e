type ConsentKind = 'analytics_storage' | 'ad_storage' | 'ad_user_data' | 'ad_personalization';

export interface FirebaseAnalytics {
  logEvent(name: string, properties?: Record<string, unknown>): Promise<void>;
  logPurchase(purchase: {
    value: number;
    currency: string;
    extraParams: Record<string, string>;
  }): Promise<void>;
  /** Kept until the next one; null forgets. */
  setUserId(id: string | null): Promise<void>;
  /** Likewise, each by its name. */
  setUserProperties(properties: Record<string, string | null>): Promise<void>;
  setConsent(consent: Record<ConsentKind, boolean>): Promise<void>;
}
