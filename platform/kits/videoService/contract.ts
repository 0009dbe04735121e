export interface VideoLogin {
  apiKey: string;
  user: { id: string; name: string };
  fetchToken: () => Promise<string>;
}

export interface VideoClient {
  disconnectUser(): Promise<void>;
}

export interface VideoPushConfig {
  providerName: string;
  smallIcon: string;
  incomingChannel: { id: string; name: string };
  incomingTitle: (caller: string) => string;
  /** For a push that arrives while no client exists. */
  login: () => Promise<VideoLogin | null>;
}

export interface VideoService {
  /** Kept until the kit gets its first push or client, and handed over just before; only then does it settle. */
  setPushConfig(config: VideoPushConfig): Promise<void>;
  /** Takes a push if it is the video service's; others are left alone. */
  handlePush(data: Record<string, unknown>): Promise<void>;
  /** Takes this device off the list of those that ring. */
  unregisterPushes(): Promise<void>;
  /** Null where there is no video service. */
  connect(login: VideoLogin): VideoClient | null;
}
