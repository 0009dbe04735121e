import { textOf } from '@/core/utils/values';
import type { Conversation } from '@/platform/kits/chatService/contract';
import type { PushData } from '@/platform/kits/notifications/contract';

export const isChatPush = (data: PushData) => data.sender === 'stream.chat';

/** The service's standard push to iPhones names both parts in one. */
export function conversationOf(data: PushData): Conversation {
  const [type = '', id = ''] = textOf(data.cid)?.split(':') ?? [];
  return { channelType: textOf(data.channel_type) ?? type, channelId: textOf(data.channel_id) ?? id };
}

const getChatDeeplink = (channelType: string, channelId: string) =>
  `mivo://mivo/Chat?channelType=${encodeURIComponent(channelType)}&channelId=${encodeURIComponent(channelId)}`;

/** Adds `url` to a chat push that names its conversation. Any other stays as it is. */
export function withChatLink(data: PushData): PushData {
  const { channelType, channelId } = conversationOf(data);
  return isChatPush(data) && channelType && channelId
    ? { ...data, url: getChatDeeplink(channelType, channelId) }
    : data;
}
