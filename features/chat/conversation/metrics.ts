import type { ChatMessage } from '@/platform/kits/chatService/contract';

/** How a conversation stands, from its messages, newest first. The sides are told apart by `is_expert`. */
export function metricsOf(messages: readonly ChatMessage[], isHost: boolean) {
  const isOwnSide = ({ user }: ChatMessage) => Boolean(user.is_expert) === isHost;
  const sent = messages.findIndex(isOwnSide);
  const received = messages.findIndex((message) => !isOwnSide(message));
  return {
    lastMessageSent: messages[sent],
    lastMessageReceived: messages[received],
    ownConsecutiveMsgCount: received < 0 ? messages.length : received,
    /** The peer's messages since one's own last one. */
    unreadCandidates: sent < 0 ? messages : messages.slice(0, sent),
  };
}

export type Metrics = ReturnType<typeof metricsOf>;
