import type { ChannelAPIResponse, ChannelResponse, Event, MessageResponse } from 'stream-chat';
import type {
  ChannelState,
  ChatChannelCustomData,
  ChatEvent,
  ChatMessage,
  ChatUser,
  MessagePage,
} from './contract';

/** Deleted messages and the service's own notes are nobody's words. */
const isWritten = (message: MessageResponse | undefined): message is MessageResponse =>
  message?.type === 'regular' && !!message.user;

export const toMessage = (message: MessageResponse) => ({ text: '', ...message }) as ChatMessage;

export const toMessages = (messages: MessageResponse[]) => messages.filter(isWritten).map(toMessage);

export const toPage = (messages: MessageResponse[], limit: number): MessagePage => ({
  messages: toMessages(messages),
  hasOlder: messages.length >= limit,
});

function toData(channel: ChannelResponse): ChatChannelCustomData {
  const { expert_consecutive_msg_count, blocked_status, frozen } = channel as ChatChannelCustomData;
  return { expert_consecutive_msg_count, blocked_status, frozen };
}

export function toChannelState(
  answer: ChannelAPIResponse,
  ownId: string | undefined,
  limit: number,
): ChannelState {
  return {
    channelId: answer.channel.id,
    data: toData(answer.channel),
    members: answer.members.flatMap(({ user }) => (user as ChatUser | undefined) ?? []),
    ...toPage(answer.messages, limit),
    unreadCount: answer.read?.find(({ user }) => user.id === ownId)?.unread_messages ?? 0,
  };
}

/** Changes of the connection are not among them: those depend on the client's state. */
export function toEvents(event: Event, ownId: string | undefined): ChatEvent[] {
  const { type, message, channel, user, total_unread_count: total } = event;
  const channelId = event.channel_id ?? channel?.id;
  const events: ChatEvent[] = [];

  if (type === 'user.presence.changed' && user) events.push({ type: 'presence', user: user as ChatUser });
  if (channelId) {
    // The "notification." forms come for conversations that aren't watched.
    if ((type === 'message.new' || type === 'notification.message_new') && isWritten(message)) {
      events.push({ type: 'message', channelId, message: toMessage(message) });
    }
    if (type === 'notification.mark_read' || (type === 'message.read' && user?.id === ownId)) {
      events.push({ type: 'read', channelId });
    }
    if (type === 'channel.updated' && channel)
      events.push({ type: 'channelData', channelId, data: toData(channel) });
  }
  if (total !== undefined) events.push({ type: 'unreadTotal', total });
  return events;
}
