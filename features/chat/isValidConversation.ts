import type { Conversation } from '@/platform/kits/chatService/contract';

/** Links and pushes may name anything. The chat service's client throws at other characters than these. */
export const isValidConversation = ({ channelType, channelId }: Conversation) =>
  [channelType, channelId].every((name) => /^[\w!-]+$/.test(name));
