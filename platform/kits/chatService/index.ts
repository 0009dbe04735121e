import { listens, recorded } from '../recorded';
import type { ChatClient, ChatService } from './contract';

export const chatService: ChatService = {
  client: () =>
    recorded<ChatClient>('chatService', {
      userID: () => undefined,
      removePushDevice: async () => {},
      disconnect: async () => {},
      unreadCount: async () => 0,
      onUnreadCount: listens,
      searchMessages: async () => [],
    }),
};
