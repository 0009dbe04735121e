import { recorded } from '../recorded';
import type { ChatClient, ChatService } from './contract';

export const chatService: ChatService = {
  client: () =>
    recorded<ChatClient>('chatService', {
      userID: () => undefined,
      removePushDevice: async () => {},
      disconnect: async () => {},
      searchMessages: async () => [],
    }),
};
