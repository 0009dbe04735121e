import { createListeners } from '../listeners';
import { recorded } from '../recorded';
import {
  isVerdict,
  MessageRefused,
  type ChatClient,
  type ChatEvent,
  type ChatMessage,
  type ChatService,
} from './contract';
import type { LocalSession } from './localSession';

/** Talks to the local back end's chat (backend/chat/), in a format of our own. */
export const chatService: ChatService = {
  client({ backEndUrl }) {
    const { listen, emit } = createListeners<ChatEvent>();
    let session: LocalSession | undefined;
    /** As on phones, requests wait for the connection, and fail with it. */
    let opening: Promise<unknown> | undefined;
    let userId: string | undefined;
    let disconnections = 0;

    async function ask<Answer>(action: string, body?: object) {
      const current = session;
      if (!current) throw new Error('Nobody is connected to the chat');
      await opening;
      return current.ask<Answer>(action, body);
    }

    function disconnect() {
      disconnections++;
      session?.pause();
      session = userId = undefined;
    }

    return recorded<ChatClient>('chatService', {
      userID: () => userId,
      async connect(_user, tokenSource) {
        disconnect();
        const turn = disconnections;
        const { createLocalSession } = await import('./localSession');
        const token = await tokenSource();
        if (turn !== disconnections) throw new Error('The connection was called off');
        session = createLocalSession(backEndUrl, token, tokenSource, emit);
        try {
          const opened = session.open();
          opening = opened;
          const owner = await opened;
          userId = owner.id;
          emit({ type: 'connection', isOnline: true });
          return owner;
        } catch (error) {
          if (turn === disconnections) disconnect();
          throw error;
        }
      },
      disconnect: async () => disconnect(),
      pause: () => (userId ? session?.pause() : undefined),
      resume: () => (userId ? session?.resume() : undefined),
      onEvent: listen,

      addPushDevice: (pushToken) => ask('add-device', { pushToken }),
      removePushDevice: (pushToken) => ask('remove-device', { pushToken }),

      unreadCount: () => ask('unread'),
      async unreadCountOf(_userId, token) {
        const { createLocalSession } = await import('./localSession');
        return createLocalSession(backEndUrl, token, async () => token, emit).ask('unread');
      },
      listChannels: (query) => ask('list', query),
      findUser: (id) => ask('user', { id }),

      watch: (conversation, limit) => ask('watch', { ...conversation, limit }),
      olderMessages: (conversation, beforeId, limit) => ask('older', { ...conversation, beforeId, limit }),
      send: (conversation, message) =>
        ask<ChatMessage>('send', { ...conversation, message }).catch((error: Error & { status?: number }) => {
          throw isVerdict(error.status) ? new MessageRefused(error.message) : error;
        }),
      markRead: (conversation) => ask('read', conversation),
      updateData: (conversation, fields) => ask('update', { ...conversation, fields }),
      searchMessages({ cid, ...query }) {
        const [channelType, channelId] = cid.split(':');
        return ask('search', { channelType, channelId, ...query });
      },
    });
  },
};
