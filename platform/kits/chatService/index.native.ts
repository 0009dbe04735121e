import { StreamChat, type Message, type PartialUpdateChannel } from 'stream-chat';
import type { ChatService, ChatUser, Conversation } from './contract';
import { createListeners } from './listeners';
import { createStreamConnection } from './streamConnection';
import { toChannelState, toMessage, toMessages, toPage } from './streamRecords';

const INPUT_ERROR = 4;

function isAlreadyStored(error: unknown) {
  const { code, message = '' } = error as { code?: number; message?: string };
  return code === INPUT_ERROR && message.includes('already exists');
}

export const chatService: ChatService = {
  client({ apiKey }) {
    const { onEvent, emit } = createListeners();
    let connection: ReturnType<typeof createStreamConnection> | undefined;

    const userID = () => connection?.userID();
    function stream() {
      if (!connection?.userID()) throw new Error('Nobody is connected to the chat');
      return connection.stream;
    }
    const channelOf = ({ channelType, channelId }: Conversation) => stream().channel(channelType, channelId);

    return {
      userID,
      connect: async (user, token) =>
        (connection ??= createStreamConnection(apiKey, emit)).connect(user, token),
      disconnect: async () => connection?.disconnect(),
      pause: () => connection?.pause(),
      resume: () => connection?.resume(),
      onEvent,

      async addPushDevice(pushToken, providerName) {
        await stream().addDevice(pushToken, 'firebase', userID(), providerName);
      },
      async removePushDevice(pushToken) {
        // With an expired token the client repeats a request without end, even as the next user, whose device this is too.
        await stream().removeDevice(pushToken, userID());
      },

      unreadCount: async () => (await stream().getUnreadCount()).total_unread_count,
      async unreadCountOf(id, token) {
        // Not the shared client, whose token a connection may be setting at this moment.
        const visitor = new StreamChat(apiKey, { disableCache: true });
        // oxlint-disable-next-line no-underscore-dangle -- the documented way to ask without a connection
        await visitor._setToken({ id }, token);
        return (await visitor.getUnreadCount()).total_unread_count;
      },

      async listChannels({ channelIds, offset, limit }) {
        const { channels } = await stream().queryChannelsRequestWithResponse(
          { cid: { $in: channelIds.map((id) => `messaging:${id}`) }, last_message_at: { $exists: true } },
          { last_updated: -1 },
          { state: true, watch: true, presence: true, offset, limit, message_limit: 1 },
        );
        return channels.map((channel) => toChannelState(channel, userID(), 1));
      },

      async findUser(id) {
        const { users } = await stream().queryUsers({ id: { $in: [id] } }, [], { presence: true });
        return users[0] as ChatUser | undefined;
      },

      async watch(conversation, limit) {
        const answer = await channelOf(conversation).watch({ presence: true, messages: { limit } });
        return toChannelState(answer, userID(), limit);
      },

      async olderMessages(conversation, beforeId, limit) {
        const answer = await channelOf(conversation).query(
          { messages: { id_lt: beforeId, limit } },
          'current',
        );
        return toPage(answer.messages, limit);
      },

      async send(conversation, outgoing) {
        const { message } = await channelOf(conversation)
          .sendMessage(outgoing as Message)
          .catch((error: unknown) => {
            if (!isAlreadyStored(error)) throw error;
            return stream().getMessage(outgoing.id);
          });
        // A frozen channel and our server's refusal both come as an answer.
        if (message.type === 'error') throw new Error('The message was refused');
        return toMessage(message);
      },

      async markRead(conversation) {
        const channel = channelOf(conversation);
        if (!channel.initialized) await channel.watch({ presence: true });
        await channel.markRead();
      },

      async updateData(conversation, fields) {
        await channelOf(conversation).updatePartial({ set: fields } as PartialUpdateChannel);
      },

      async searchMessages({ cid, until, limit }) {
        const { results } = await stream().search(
          { cid },
          { created_at: { $lte: until } },
          { limit, sort: [{ created_at: -1 }] },
        );
        return toMessages(results.map(({ message }) => message));
      },
    };
  },
};
