import { createStore } from 'zustand';
import { logError } from '@/core/errors';
import type { ChannelState, ChatClient, ChatEvent, ChatMessage } from '@/platform/kits/chatService/contract';

const PAGE_SIZE = 20;

interface FeedState {
  /** The latest first, each with its last message alone. Undefined until a query has been answered. */
  channels?: ChannelState[];
  hasMore: boolean;
  /** Of the last query, if it has failed: the rows may be out of date, and nothing watches them. */
  error?: unknown;
}

/** A query's answer can overtake the events of the messages that it has counted. */
const isCounted = (message: ChatMessage, latest: ChatMessage | undefined) =>
  !!latest && (latest.id === message.id || Date.parse(message.created_at) < Date.parse(latest.created_at));

/** Rows that an event doesn't concern stay the same records, and so aren't drawn again. */
function applyEvent(channels: ChannelState[], event: ChatEvent, ownId: string | undefined): ChannelState[] {
  if (event.type === 'presence') {
    const { user } = event;
    return channels.map((channel) =>
      user.id !== ownId && channel.members.some(({ id }) => id === user.id)
        ? { ...channel, members: channel.members.map((member) => (member.id === user.id ? user : member)) }
        : channel,
    );
  }
  const found = 'channelId' in event && channels.find(({ channelId }) => channelId === event.channelId);
  if (!found) return channels;
  if (event.type === 'read')
    return channels.map((own) => (own === found ? { ...found, unreadCount: 0 } : own));
  if (event.type !== 'message' || isCounted(event.message, found.messages.at(-1))) return channels;

  const unreadCount = event.message.user.id === ownId ? 0 : found.unreadCount + 1;
  return [{ ...found, messages: [event.message], unreadCount }, ...channels.filter((own) => own !== found)];
}

/** The conversations that have a message, page by page, kept current by the client's events. */
export function createChannelFeed(client: Pick<ChatClient, 'listChannels' | 'userID'>) {
  const store = createStore<FeedState>(() => ({ hasMore: false }));
  let channelIds: string[] = [];
  let running: Promise<void> | undefined;
  /** Something has changed that the running query's answer may lack. */
  let isStale = false;
  /** How many rows the person has scrolled for. */
  let wanted = 1;
  /** Who has come or gone while a query ran, by user. Presence changes too often to ask again for it. */
  const overtaking = new Map<string, ChatEvent>();

  const shown = () => store.getState().channels ?? [];

  /** Keeps the first `keep` rows, and asks for those behind them until there are `count`. */
  async function query(keep: number, count: number) {
    overtaking.clear();
    const pages: ChannelState[] = [];
    let hasMore = channelIds.length > 0;
    while (hasMore && keep + pages.length < count) {
      const page = await client.listChannels({ channelIds, offset: keep + pages.length, limit: PAGE_SIZE });
      pages.push(...page);
      hasMore = page.length === PAGE_SIZE;
    }
    // A message between two pages pushes a row from the one into the other.
    const rows = [...shown().slice(0, keep), ...pages];
    const isFirst = (row: ChannelState) => rows.find(({ channelId }) => channelId === row.channelId) === row;
    let channels = rows.filter(isFirst);
    for (const event of overtaking.values()) channels = applyEvent(channels, event, client.userID());
    store.setState({ channels, hasMore, error: undefined });
  }

  const queryAgain = () => query(0, Math.max(shown().length, wanted));

  /** A failure leaves the rows as they are. */
  async function run(first: () => Promise<void>) {
    for (let next: typeof first | undefined = first; next; next = isStale ? queryAgain : undefined) {
      isStale = false;
      await next().catch((error: unknown) => {
        logError('Error loading the conversations:', error);
        store.setState({ error });
      });
    }
    running = undefined;
  }

  /** Asks for as many rows as are shown. */
  function reload(ids = channelIds): Promise<void> {
    channelIds = ids;
    isStale = true;
    return (running ??= run(queryAgain));
  }

  return {
    store,
    reload,

    /** The list says only once that its end is near, so the wish must outlast a running or a failed query. */
    loadMore() {
      const { hasMore, error } = store.getState();
      if (!hasMore || wanted > shown().length) return;
      wanted = shown().length + 1;
      if (running || error) void reload();
      else running = run(() => query(shown().length, wanted));
    },

    handle(event: ChatEvent) {
      const { channels } = store.getState();
      if (channels) store.setState({ channels: applyEvent(channels, event, client.userID()) });
      if (event.type === 'presence' && running) overtaking.set(event.user.id, event);
      if (event.type !== 'message' && event.type !== 'read') return;
      const isListed = shown().some(({ channelId }) => channelId === event.channelId);
      if (running || (event.type === 'message' && !isListed && channelIds.includes(event.channelId)))
        void reload();
    },
  };
}
