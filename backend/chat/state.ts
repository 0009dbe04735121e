/** What `GET /chats/chats/config/` tells a person, and whether the chat service has banned them. */
export type ChatSettings = ReturnType<typeof createChatSettings>;
export const createChatSettings = () => ({
  coins_per_message: 5,
  diamonds_per_message: 1,
  free_message_balance: 3,
  trigger_offer_threshold_message_count: 1,
  host_allowed_consecutive_msg_count: 2,
  regex_for_validation: [
    { regex: '[0-9]', error_msg: 'Number is not allowed' },
    { regex: '[^\\u0000-\\u007f]', error_msg: 'Only english letter are allowed' },
  ],
  message_metadata: { pricing: 'standard' },
  banned: false,
});

export interface StoredMessage {
  id: string;
  text: string;
  created_at: string;
  /** A profile id, as all people here. */
  senderId: number;
  /** Whatever else the sender's app attached. */
  fields: Record<string, unknown>;
}

export interface Channel {
  id: number;
  channel_id: string;
  memberIds: [number, number];
  /** Oldest first. */
  messages: StoredMessage[];
  /** What the customer has paid for them. */
  coins: number;
  /** How many of them each member has read. */
  readCounts: Record<number, number>;
  expert_consecutive_msg_count?: number;
}

export type Chat = ReturnType<typeof createChat>;
export const createChat = () => ({
  channels: [] as Channel[],
  /** The living tokens, each with its person. */
  tokens: new Map<string, number>(),
  devices: [] as { personId: number; pushToken: string }[],
  /** Those that would have been sent, oldest first. */
  pushes: [] as { pushToken: string; data: Record<string, string> }[],
  lastActive: new Map<number, string>(),
  /** Whose sockets are turned away. */
  cutOff: new Set<number>(),
});
