import type {
  ChatChannelCustomData,
  ChatEvent,
  ChatMessage,
  ChatUser,
  OutgoingMessage,
} from '@/platform/kits/chatService/contract';
import type { ConversationClient } from '../conversation';

export const PEER: ChatUser = { id: '2' };

export const settle = () => new Promise((resolve) => setTimeout(resolve));

/** The channel "ours" in memory. It tells of nothing by itself, and the peer's messages have their texts as ids. */
export function createFakeService({ isHost = false } = {}) {
  const [me, peer] = [
    { id: '1', is_expert: isHost },
    { ...PEER, is_expert: !isHost },
  ];
  const listeners = new Set<(event: ChatEvent) => void>();
  const held = new Map<string, Promise<void>>();
  const messages: ChatMessage[] = [];

  function post(user: ChatUser, outgoing: OutgoingMessage) {
    const message = { ...outgoing, user, created_at: new Date(messages.length * 1000).toISOString() };
    messages.push(message);
    return message;
  }
  const pageOf = (all: ChatMessage[], limit: number) => ({
    messages: all.slice(-limit),
    hasOlder: all.length > limit,
  });
  const answer = async <Result>(method: keyof ConversationClient, result: Result) => {
    await held.get(method);
    return result;
  };

  const client: ConversationClient = {
    userID: () => me.id,
    onEvent(listener) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    watch: (_, limit) =>
      answer('watch', {
        ...pageOf(messages, limit),
        channelId: 'ours',
        members: [me, peer],
        data: service.data,
        unreadCount: service.unreadCount,
      }),
    olderMessages(_, beforeId, limit) {
      const end = messages.findIndex(({ id }) => id === beforeId);
      return answer('olderMessages', pageOf(messages.slice(0, end), limit));
    },
    send: (_, outgoing) =>
      answer('send', messages.find(({ id }) => id === outgoing.id) ?? post(me, outgoing)),
    markRead: async () => void (service.unreadCount = 0),
    updateData: async (_, fields) => void (service.data = { ...service.data, ...fields }),
    findUser: async () => peer,
  };

  const service = {
    client,
    messages,
    data: {} as ChatChannelCustomData,
    unreadCount: 0,
    emit: (event: ChatEvent) => listeners.forEach((listener) => listener(event)),
    /** The peer writes unheard. */
    store: (texts: string[]) => texts.map((text) => post(peer, { id: text, text })),
    say: (text: string) =>
      service.emit({ type: 'message', channelId: 'ours', message: post(peer, { id: text, text }) }),
    /** Delays a method's answers, not its effect, until the function that it gives is called. */
    hold(method: keyof ConversationClient) {
      let release = () => {};
      held.set(method, new Promise((resolve) => (release = resolve)));
      return release;
    },
  };
  return service;
}
