/** Meta app events take numbers and texts only. */
export type MetaProperties = Record<string, string | number | undefined>;

interface MetaUserData {
  phone?: string;
  firstName?: string;
  gender?: 'm' | 'f';
  country?: string;
}

export interface Meta {
  initialize(): void;
  setAdvertiserTrackingEnabled(enabled: boolean): Promise<unknown>;
  logEvent(name: string, properties: MetaProperties): void;
  logPurchase(value: number, currency: string, properties: Record<string, string>): void;
  setUserId(id: string): void;
  setUserData(data: MetaUserData): void;
  /** Both outlive the process, until the next person's take their place. */
  forgetUser(): void;
  getAnonymousId(): Promise<string | null>;
}
