export interface FoundMessage {
  user?: { is_expert?: boolean } | null;
}

export interface ChatClient {
  /** Set while a chat user is connected. */
  userID(): string | undefined;
  /** Without a token, this device's own. */
  removePushDevice(token?: string): Promise<void>;
  disconnect(): Promise<void>;
  /** The connected user's unread messages, in all channels. */
  unreadCount(): Promise<number>;
  /** Told by every event that carries that total. */
  onUnreadCount(listener: (total: number) => void): () => void;
  /** A channel's messages up to a moment (ISO 8601), newest first. */
  searchMessages(query: { cid: string; until: string; limit: number }): Promise<FoundMessage[]>;
}

export interface ChatService {
  client(apiKey: string): ChatClient;
}
