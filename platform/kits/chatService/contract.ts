// Records keep the field names that our server gives them. Times are ISO 8601.

export interface ChatUser {
  /** The stream id. */
  id: string;
  name?: string;
  username?: string;
  image?: string | null;
  online?: boolean;
  last_active?: string;
  profile_id?: number;
  is_expert?: boolean;
  banned?: boolean;
  preferred_languages?: { id: number; name: string }[];
  interests?: ({ id?: number; name: string } | string)[];
  about_me?: string | null;
}

export interface ChatOwner extends ChatUser {
  total_unread_count?: number;
}

export interface ChatMessageCustomFields {
  is_free_message?: boolean;
  message_metadata?: object;
  receiverId?: string;
  userData?: { preferredLanguages?: { id: number }[] | null };
  hostData?: object;
}

export interface OutgoingMessage extends ChatMessageCustomFields {
  /** The sender's choice. The service stores, and our server charges, each id once. */
  id: string;
  text: string;
}

export interface ChatMessage extends OutgoingMessage {
  created_at: string;
  user: ChatUser;
}

export interface ChatChannelCustomData {
  expert_consecutive_msg_count?: number | null;
  /** A `BlockedStatus` by user id. */
  blocked_status?: Record<string, number>;
  frozen?: boolean;
}

export interface Conversation {
  channelType: string;
  channelId: string;
}

export interface MessagePage {
  /** Oldest first. */
  messages: ChatMessage[];
  hasOlder: boolean;
}

/** A conversation as it is now, with its newest messages. */
export interface ChannelState extends MessagePage {
  channelId: string;
  data: ChatChannelCustomData;
  members: ChatUser[];
  /** The other side's messages that the person hasn't read. */
  unreadCount: number;
}

/** What happens while the connection is down is never told afterwards. */
export type ChatEvent =
  /** Every new connection says so, also after a gap too short to be reported. It knows nothing of earlier watches. */
  | { type: 'connection'; isOnline: boolean }
  /** In any of the person's conversations; their own too, before or after `send` answers. */
  | { type: 'message'; channelId: string; message: ChatMessage }
  /** The person has read this conversation. */
  | { type: 'read'; channelId: string }
  | { type: 'unreadTotal'; total: number }
  /** Of watched and listed conversations. */
  | { type: 'channelData'; channelId: string; data: ChatChannelCustomData }
  /** Of their members, and of users who were asked for. */
  | { type: 'presence'; user: ChatUser };

/** Gives the token at hand at its first call and a fresh one at every later call. It never fails. */
export type TokenSource = () => Promise<string>;

/** Every request rejects when it fails, also while nobody is connected. */
export interface ChatClient {
  /** Set from a successful `connect` until `disconnect`, also while the connection is down. */
  userID(): string | undefined;
  /** From then on a broken connection mends itself. A failure leaves nobody connected. */
  connect(user: { id: string; name?: string }, token: TokenSource): Promise<ChatOwner>;
  /** Also calls off a `connect` that is under way. */
  disconnect(): Promise<void>;
  /** Closes the connection and keeps the user. */
  pause(): void;
  /** Opens the connection at once, unless it is open. */
  resume(): void;
  /** Listeners outlive users, and listening loads nothing. */
  onEvent(listener: (event: ChatEvent) => void): () => void;

  addPushDevice(pushToken: string, providerName: string): Promise<void>;
  removePushDevice(pushToken: string): Promise<void>;

  /** In all conversations. */
  unreadCount(): Promise<number>;
  /** The same for somebody who isn't connected, and who stays so. */
  unreadCountOf(userId: string, token: string): Promise<number>;
  /** Watches those of the conversations that have a message, the latest first, each with its last message. At most 30. */
  listChannels(query: { channelIds: string[]; offset: number; limit: number }): Promise<ChannelState[]>;
  /** Watches the user's presence too. */
  findUser(id: string): Promise<ChatUser | undefined>;

  /** Asks for the conversation's events and its members' presence, for as long as this connection lasts. */
  watch(conversation: Conversation, limit: number): Promise<ChannelState>;
  olderMessages(conversation: Conversation, beforeId: string, limit: number): Promise<MessagePage>;
  /**
   * Answers with what is stored under the message's id: if an earlier attempt has stored another text, then that one.
   * After any failure but `MessageRefused`, nobody knows whether it is stored.
   */
  send(conversation: Conversation, message: OutgoingMessage): Promise<ChatMessage>;
  /** Only after a `watch`. */
  markRead(conversation: Conversation): Promise<void>;
  /** Sets these fields and keeps the others. */
  updateData(
    conversation: Conversation,
    fields: Pick<ChatChannelCustomData, 'expert_consecutive_msg_count'>,
  ): Promise<void>;
  /** A channel's messages up to a moment, newest first. `cid` is type and id with a colon between them. */
  searchMessages(query: { cid: string; until: string; limit: number }): Promise<ChatMessage[]>;
}

export interface ChatService {
  /** Phones reach the service with the key; browsers, its stand-in in the local back end at that address. */
  client(settings: { apiKey: string; backEndUrl: string }): ChatClient;
}

/** How long both halves wait for a connection, and for an answer. The weakest networks take several seconds. */
export const PATIENCE_MS = 15_000;

/** `connect` fails with this when the service refuses the token. */
export class ChatTokenRefused extends Error {
  constructor() {
    super('Authentication Error');
  }
}

/** `send` fails with this when the message was judged: it isn't stored, and costs nothing. */
export class MessageRefused extends Error {
  /** `reason` is the service's or our server's word to the sender, if there is one. */
  constructor(readonly reason?: string) {
    super(reason ?? 'The message was refused');
  }
}

/** An expired login, a time-out and "too many requests" say nothing of the request itself. */
const NO_VERDICTS = [401, 408, 429];

/** Whether an answer's status judges the request itself. */
export const isVerdict = (status = 0) => status >= 400 && status < 500 && !NO_VERDICTS.includes(status);
