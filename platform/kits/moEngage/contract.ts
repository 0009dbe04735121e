export interface MoEngagePushClick {
  data?: { payload?: { app_extra?: { moe_deeplink?: string } } };
}

export interface MoEngage {
  initialize(appId: string): void;
  /** Every property becomes a general attribute of the event. */
  trackEvent(name: string, properties: Record<string, unknown>): void;
  setUniqueId(id: string | number): void;
  setContactNumber(number: string | number): void;
  setUserName(name: string | number): void;
  setUserAttribute(name: string, value: unknown): void;
  logout(): void;

  /** MoEngage keeps one listener for each of its two push events: a second one replaces the first. */
  onPushToken(listener: (event: { token: string }) => void): () => void;
  onPushClick(listener: (event: MoEngagePushClick) => void): () => void;
  passPushToken(token: string): void;
  /** Android only: has MoEngage show a push of its own. */
  passPush(data: Record<string, unknown>): void;
  /** Android only. */
  reportPushPermission(granted: boolean): void;
  /** Android only. */
  setUpNotificationChannels(): void;
  /** iOS only. */
  registerForPush(): void;
}
