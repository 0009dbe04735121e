import type { Message, MessageResponse, PartialUpdateChannel } from 'stream-chat';
import { createListeners } from '../listeners';
import {
  isVerdict,
  MessageRefused,
  type ChatEvent,
  type ChatService,
  type ChatUser,
  type Conversation,
} from './contract';
import { createStream } from './stream';
import { createStreamConnection, type StreamConnection } from './streamConnection';
import { toChannelState, toMessage, toMessages, toPage } from './streamRecords';

const statusOf = (error: unknown) => (error as { status?: number }).status;

/** The service takes "/giphy" and the like for commands, and shows their answer to the sender alone. */
const isStored = ({ type }: MessageResponse) => type !== 'error' && type !== 'ephemeral';

export const chatService: ChatService = {
  client({ apiKey }) {
    const { listen, emit } = createListeners<ChatEvent>();
    /** The newest, also before the service has agreed. */
    let connection: StreamConnection | undefined;

    const userID = () => connection?.userID();
    const disconnect = () => connection?.close();
    function stream() {
      if (!connection?.userID()) throw new Error('Nobody is connected to the chat');
      return connection.stream;
    }
    const channelOf = ({ channelType, channelId }: Conversation) => stream().channel(channelType, channelId);

    return {
      userID,
      async connect(user, token) {
        disconnect();
        connection = createStreamConnection(apiKey, emit);
        return connection.open(user, token);
      },
      disconnect: async () => disconnect(),
      pause: () => connection?.pause(),
      resume: () => void connection?.resume(),
      onEvent: listen,

      async addPushDevice(pushToken, providerName) {
        await stream().addDevice(pushToken, 'firebase', userID(), providerName);
      },
      async removePushDevice(pushToken) {
        await stream().removeDevice(pushToken, userID());
      },

      unreadCount: async () => (await stream().getUnreadCount()).total_unread_count,
      async unreadCountOf(id, token) {
        const visitor = createStream(apiKey);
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
        const sender = stream();
        let refusal = new MessageRefused();
        try {
          const { message } = await channelOf(conversation).sendMessage(outgoing as Message);
          if (isStored(message)) return toMessage(message);
          // A frozen channel and our server's refusal both come as an answer, which may say why.
          if (message.type === 'error' && message.text !== outgoing.text)
            refusal = new MessageRefused(message.text);
        } catch (error) {
          if (!isVerdict(statusOf(error))) throw error;
        }
        // An earlier attempt may have been stored, and have cost the very coins that this one lacked.
        const { message } = await sender.getMessage(outgoing.id).catch((error: unknown) => {
          throw isVerdict(statusOf(error)) ? refusal : error;
        });
        if (!isStored(message)) throw refusal;
        return toMessage(message);
      },

      async markRead(conversation) {
        await channelOf(conversation).markRead();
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
