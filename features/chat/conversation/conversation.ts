import { createStore } from 'zustand';
import { attempt, logError } from '@/core/errors';
import { nextChance } from '@/core/http/nextChance';
import { withinTime } from '@/core/utils/withinTime';
import {
  MessageRefused,
  type ChannelState,
  type ChatChannelCustomData,
  type ChatClient,
  type ChatEvent,
  type ChatMessage,
  type ChatUser,
  type Conversation,
  type OutgoingMessage,
} from '@/platform/kits/chatService/contract';

const PAGE_SIZE = 25;
/** The most that the service gives at once. With more unread messages than that, the list opens at the oldest of these. */
const LARGEST_PAGE = 300;
const ASK_AGAIN_MS = 3000;
/** A message is tried this long and this often before its sender hears that it wasn't sent. */
const SEND = { withinMs: 20_000, tries: 3 };
const WATCH_FAILED = 'Error marking channel as read:';

/**
 * The last message on its way, by sender and conversation; a visit may be over before it has arrived. The promise fails
 * if nobody knows whether the message was stored.
 */
const underWay = new Map<string, Promise<unknown>>();

export type ConversationClient = Pick<
  ChatClient,
  'userID' | 'onEvent' | 'watch' | 'olderMessages' | 'send' | 'markRead' | 'updateData' | 'findUser'
>;

const startState = {
  stage: 'loading' as 'loading' | 'failed' | 'open',
  peer: undefined as ChatUser | undefined,
  isPeerBanned: false,
  data: {} as ChatChannelCustomData,
  /** Newest first, each once. */
  messages: [] as readonly ChatMessage[],
  hasOlder: false,
  hasUnread: false,
  /** Where the list starts: at the foot, unless there is an unread message. A new key is a new list. */
  start: { key: 0 } as { key: number; firstUnreadId?: string },
};

export type LiveConversation = ReturnType<typeof createConversation>;

const timeOf = ({ created_at }: ChatMessage) => Date.parse(created_at);

/** A message that is held keeps its record, so that its row isn't drawn again. */
function withMessage(messages: readonly ChatMessage[], message: ChatMessage): readonly ChatMessage[] {
  if (messages.some(({ id }) => id === message.id)) return messages;
  const place = messages.findIndex((held) => timeOf(held) <= timeOf(message));
  return place < 0
    ? [...messages, message]
    : [...messages.slice(0, place), message, ...messages.slice(place)];
}

/** One conversation, kept up with the chat service: in order, without doubles and without holes. */
export function createConversation(client: ConversationClient, channel: Conversation) {
  const store = createStore(() => startState);
  const { getState, setState } = store;
  let ownId = client.userID();
  const isOwn = (message: ChatMessage) => message.user.id === ownId;

  /** Events may have been missed: at the start and after each change of the connection, until a watch has answered. */
  let hasGap = true;
  /** The newest message up to which nothing is missing. What is heard during a gap doesn't count. */
  let joinedId: string | undefined;
  let isOnline = true;
  let latestWatch = 0;
  let isLoadingOlder = false;
  let latestLoad = 0;
  let isListening = false;

  /** Unless the screen has gone by then. */
  const tryLater = (act: () => unknown) => setTimeout(() => isListening && act(), ASK_AGAIN_MS);

  function add(message: ChatMessage) {
    const { messages, hasOlder, hasUnread } = getState();
    const oldest = messages.at(-1);
    // A message sent again may have been stored long ago. Paging back from it would skip all that lies between.
    if (hasOlder && oldest && timeOf(message) < timeOf(oldest)) return;
    const next = withMessage(messages, message);
    if (next !== messages) setState({ messages: next, hasUnread: hasUnread || !isOwn(message) });
  }

  function handleEvent(event: ChatEvent) {
    const { peer } = getState();
    if (event.type === 'connection') {
      hasGap = true;
      latestWatch++;
      isOnline = event.isOnline;
      if (isOnline) void refresh();
      else if (getState().stage === 'loading') setState({ stage: 'failed' });
    } else if (event.type === 'presence') {
      if (event.user.id === peer?.id) setState({ peer: { ...peer, ...event.user } });
    } else if (event.type === 'channelData' && event.channelId === channel.channelId) {
      setState({ data: event.data });
    } else if (event.type === 'message' && event.channelId === channel.channelId) {
      if (!hasGap) joinedId = event.message.id;
      add(event.message);
    }
  }

  /** Asks for the conversation as it is now. An earlier call that is still under way is superseded. */
  async function refresh() {
    const turn = ++latestWatch;
    ownId ??= client.userID();
    if (getState().stage === 'failed') setState({ stage: 'loading' });
    try {
      const answer = await client.watch(channel, PAGE_SIZE);
      const isFirst = getState().stage !== 'open';
      const state = isFirst ? await withAllUnread(answer) : answer;
      if (turn !== latestWatch) return;
      applyAnswer(state, isFirst);
      await Promise.all([isFirst && markRead(), refreshPeer()]);
    } catch (error) {
      if (turn !== latestWatch) return;
      logError(WATCH_FAILED, error);
      if (getState().stage !== 'open') setState({ stage: 'failed' });
      else if (hasGap && isOnline) tryLater(() => turn === latestWatch && refresh());
    }
  }

  async function withAllUnread(state: ChannelState): Promise<ChannelState> {
    const [oldest] = state.messages;
    const missing = state.unreadCount - state.messages.filter((message) => !isOwn(message)).length;
    if (!oldest || !state.hasOlder || missing <= 0) return state;
    const older = await client.olderMessages(channel, oldest.id, Math.min(missing + PAGE_SIZE, LARGEST_PAGE));
    return { ...state, messages: [...older.messages, ...state.messages], hasOlder: older.hasOlder };
  }

  function applyAnswer(state: ChannelState, isFirst: boolean) {
    const held = getState();
    const page = state.messages;
    const [oldest] = page;
    // Messages are missing between those held and this page. Paging back brings them all, in their order.
    const isCutOff =
      hasGap && oldest !== undefined && state.hasOlder && !page.some(({ id }) => id === joinedId);
    const kept = isCutOff ? held.messages.filter((one) => timeOf(one) > timeOf(oldest)) : held.messages;
    const fromPeer = page.filter((message) => !isOwn(message));
    const firstUnread = isFirst && state.unreadCount > 0 ? fromPeer.slice(-state.unreadCount)[0] : undefined;

    if (hasGap) joinedId = page.at(-1)?.id;
    hasGap = false;
    setState({
      stage: 'open',
      peer: state.members.find(({ id }) => id !== ownId) ?? held.peer,
      data: state.data,
      messages: page.reduce(withMessage, kept),
      hasOlder: isCutOff || (held.hasOlder && state.hasOlder),
      hasUnread: held.hasUnread || state.unreadCount > 0,
      ...((isFirst || isCutOff) && { start: { key: held.start.key + 1, firstUnreadId: firstUnread?.id } }),
    });
  }

  async function refreshPeer() {
    const { peer } = getState();
    if (!peer) return;
    await attempt('Error reading the chat partner:', async () => {
      const user = await client.findUser(peer.id);
      const heard = getState().peer === peer ? undefined : getState().peer; // a presence, newer than this answer
      setState({ peer: { ...(user ?? peer), ...heard }, isPeerBanned: user?.banned === true });
    });
  }

  async function markRead() {
    setState({ hasUnread: false });
    try {
      await client.markRead(channel);
    } catch (error) {
      logError(WATCH_FAILED, error);
      tryLater(() => setState({ hasUnread: true }));
    }
  }

  async function loadOlder() {
    const { messages, hasOlder, start } = getState();
    const oldest = messages.at(-1);
    if (!oldest || !hasOlder || isLoadingOlder) return;
    isLoadingOlder = true;
    const turn = ++latestLoad;
    const page = await attempt('Error loading older messages:', () =>
      client.olderMessages(channel, oldest.id, PAGE_SIZE),
    );
    isLoadingOlder = false;
    if (!isListening || getState().start !== start) return;
    if (!page) {
      // The list asks only once while it stands at its top.
      tryLater(() => turn === latestLoad && loadOlder());
      return;
    }
    const now = getState().messages;
    const older = page.messages.filter(({ id }) => !now.some((held) => held.id === id)).reverse();
    setState({ messages: [...now, ...older], hasOlder: page.hasOlder });
  }

  /** A short gap only delays a message: however often it is sent, its id is stored and charged once. */
  async function sendPatiently(outgoing: OutgoingMessage, isDue: () => boolean): Promise<ChatMessage> {
    let doubt: unknown;
    for (let round = 1; ; round++) {
      if (!isDue()) throw doubt ?? new Error('The message has waited too long, or its sender has gone');
      try {
        return await client.send(channel, outgoing);
      } catch (error) {
        // Only the answer was lost, if the message has come back as an event.
        const stored = getState().messages.find(({ id }) => id === outgoing.id);
        if (stored) return stored;
        // An earlier try may still be on its way, and be stored.
        if (error instanceof MessageRefused) throw doubt ?? error;
        if (round === SEND.tries) throw error;
        doubt = error;
        await nextChance(round);
      }
    }
  }

  return {
    channelId: channel.channelId,
    store,
    isOwn,
    refresh,
    markRead,
    loadOlder,

    /** Listen first and then refresh: the other way round loses what arrives in between. */
    listen() {
      const stop = client.onEvent(handleEvent);
      isListening = true;
      return () => {
        stop();
        isListening = false;
        latestWatch++;
      };
    },

    /**
     * Messages go out one at a time. If nobody knows whether one has arrived, those that wait behind it fail with it, or
     * they would be read first. Each ends within a time that people wait for; what is stored after that turns up in the
     * messages.
     */
    send(outgoing: OutgoingMessage): Promise<ChatMessage> {
      const sender = client.userID();
      const queue = `${sender} ${channel.channelId}`;
      const ahead = underWay.get(queue);
      const sending = withinTime(SEND.withinMs, async (signal) => {
        if (ahead) await ahead;
        const message = await sendPatiently(outgoing, () => !signal.aborted && client.userID() === sender);
        add(message);
        return message;
      });

      const end = sending.catch((error: unknown) => {
        if (!(error instanceof MessageRefused)) throw error;
      });
      underWay.set(queue, end);
      const leaveQueue = () => underWay.get(queue) === end && underWay.delete(queue);
      end.then(leaveQueue, leaveQueue);
      return sending;
    },

    async setHostCount(count: number) {
      const fields = { expert_consecutive_msg_count: count };
      await client.updateData(channel, fields);
      setState({ data: { ...getState().data, ...fields } });
    },
  };
}
