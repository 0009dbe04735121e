import { chatClient } from '@/core/chatClient';

/**
 * The last message from the other side of a chat, and how many were sent since. Looks at the latest 50. For events from
 * outside a conversation, of which there are none yet: an open one reads the messages that it holds
 * (features/chat/conversation/metrics.ts).
 */
export async function getChatMessageMetrics(fromUserSide: boolean, cid: string) {
  const messages = await chatClient
    .searchMessages({ cid, until: new Date().toISOString(), limit: 50 })
    .catch(() => []);
  const position = messages.findIndex(({ user }) => Boolean(user?.is_expert) === fromUserSide);
  return {
    lastMessageReceived: messages[position] ?? {},
    consecutiveMsgSentCount: position < 0 ? messages.length : position,
  };
}
