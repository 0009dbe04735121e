import { getMessaging, getToken } from '@react-native-firebase/messaging';
import { StreamChat } from 'stream-chat';
import type { ChatService, FoundMessage } from './contract';

export const chatService: ChatService = {
  client(apiKey) {
    const stream = StreamChat.getInstance(apiKey);
    return {
      userID: () => stream.userID,
      async removePushDevice(token) {
        await stream.removeDevice(token ?? (await getToken(getMessaging())));
      },
      disconnect: () => stream.disconnectUser(),
      unreadCount: async () => (await stream.getUnreadCount()).total_unread_count,
      onUnreadCount: (listener) =>
        stream.on(({ total_unread_count: total }) => {
          if (total !== undefined) listener(total);
        }).unsubscribe,
      async searchMessages({ cid, until, limit }) {
        const { results } = await stream.search(
          { cid },
          { created_at: { $lte: until } },
          { limit, sort: [{ created_at: -1 }] },
        );
        return results.map(({ message }) => message as FoundMessage);
      },
    };
  },
};
