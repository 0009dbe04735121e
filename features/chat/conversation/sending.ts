import { createStore } from 'zustand';
import { attempt, logError } from '@/core/errors';
import type { HostRecord } from '@/core/models/host';
import type { StoredUser } from '@/core/models/user';
import { refusalOf } from '@/core/utils/forbiddenPatterns';
import { takeTurns } from '@/core/utils/takeTurns';
import type { ChatMessage, ChatMessageCustomFields } from '@/platform/kits/chatService/contract';
import type { ChatConfig } from '../chatConfig';
import type { LiveConversation } from './conversation';
import { createDraft } from './input/draft';
import { metricsOf } from './metrics';

/** Our own estimate between two loads of the configuration. What a message costs is the server's decision. */
interface Counts {
  free: number;
  /** Free and paid messages alike. */
  remaining: number;
}

type SendOutcome =
  | { kind: 'sent'; message: ChatMessage }
  | { kind: 'invalid'; why: string }
  | { kind: 'empty' | 'noBalance' | 'limitReached' | 'failed' };

interface Sender {
  user: StoredUser | null;
  /** A host's own record. */
  host?: HostRecord;
  /** The send has failed, and later its message has turned up in the conversation. */
  onTurnUp?: (message: ChatMessage) => void;
}

interface Visit {
  conversation: LiveConversation;
  isHost: boolean;
  config: ChatConfig;
  /** As the chat's context keeps it between visits. */
  priceMarker: string | null;
  onPriceMarker: (marker: string) => void;
}

export type Sending = ReturnType<typeof createSending>;

// A limit that the server doesn't name refuses nothing.
const countsOf = (config: ChatConfig): Counts => ({
  free: config.free_message_balance ?? 0,
  remaining: config.messages_remaining_count ?? Infinity,
});

const getUserProps = (user: StoredUser | null) => ({ preferredLanguages: user?.preferred_languages });

/** Customers receive it: what she earns stays with her. */
const publicPartOf = ({ balance: _balance, past_activity: _activity, ...record }: HostRecord) => record;

/** Whether a text goes out, what it carries and how it is counted, for one visit of a conversation. */
export function createSending({ conversation, isHost, config, priceMarker, onPriceMarker }: Visit) {
  const counts = createStore(() => countsOf(config));
  const draft = createDraft();
  const underWay = new Set<Promise<unknown>>();
  /** The places in the host's run that her messages have taken, until the channel's count says so. */
  const placesTaken = new Set<number>();
  /** Failed sends by id, each with what is left to do if it was stored after all. */
  const inDoubt = new Map<string, (message: ChatMessage) => void>();
  let hasTriedToPay = false;

  const metrics = () => metricsOf(conversation.store.getState().messages, isHost);
  const heldCount = () => conversation.store.getState().data.expert_consecutive_msg_count ?? 0;
  const isAnswered = () => {
    const { lastMessageReceived, ownConsecutiveMsgCount } = metrics();
    return lastMessageReceived !== undefined && ownConsecutiveMsgCount === 0;
  };

  const writeCount = takeTurns(async (countNow: () => number) => {
    const count = countNow();
    if (count === heldCount()) return;
    await attempt("Error updating the host's message count:", () => conversation.setHostCount(count));
  });

  function movePriceMarker(marker: string) {
    if (marker === priceMarker) return;
    priceMarker = marker;
    onPriceMarker(marker);
  }

  /** Nothing, if the message may not have been stored. Its text is back in the field then. */
  async function deliver(
    fields: ChatMessageCustomFields,
    { user, onTurnUp }: Sender,
    countLate: (message: ChatMessage) => void,
  ): Promise<ChatMessage | undefined> {
    const outgoing = draft.take();
    inDoubt.delete(outgoing.id);
    try {
      return await conversation.send({
        ...outgoing,
        ...fields,
        message_metadata: config.message_metadata ?? {},
        receiverId: conversation.store.getState().peer?.id,
        userData: getUserProps(user),
      });
    } catch (error) {
      logError('Error sending a message:', error);
      draft.putBack(outgoing);
      inDoubt.set(outgoing.id, (message) => {
        draft.withdraw(message.id);
        countLate(message);
        onTurnUp?.(message);
      });
      return undefined;
    }
  }

  async function sendAsUser(sender: Sender): Promise<SendOutcome> {
    const isFree = counts.getState().free > 0;
    if (!isFree) hasTriedToPay = true;
    if (!isFree && counts.getState().remaining <= 0) return { kind: 'noBalance' };

    const countedUnder = config;
    function count(step: number) {
      // A newer configuration has brought the server's own numbers.
      if (config !== countedUnder) return;
      counts.setState(({ free, remaining }) => ({
        free: isFree ? free + step : free,
        remaining: remaining + step,
      }));
    }
    function showPrice({ id }: ChatMessage) {
      if (!isFree) movePriceMarker(priceMarker === null ? id : '');
    }

    count(-1);
    const message = await deliver({ is_free_message: isFree }, sender, (late) => {
      count(-1);
      showPrice(late);
    });
    if (!message) {
      count(+1);
      return { kind: 'failed' };
    }
    showPrice(message);
    return { kind: 'sent', message };
  }

  async function sendAsHost(sender: Sender): Promise<SendOutcome> {
    const place = Math.max(isAnswered() ? 0 : heldCount(), ...placesTaken) + 1;
    if (place > (config.host_allowed_consecutive_msg_count ?? Infinity)) return { kind: 'limitReached' };

    placesTaken.add(place);
    const message = await deliver(
      { hostData: sender.host && publicPartOf(sender.host) },
      sender,
      () => void writeCount(() => Math.min(heldCount() + 1, metrics().ownConsecutiveMsgCount)),
    );
    if (!message) {
      placesTaken.delete(place);
      return { kind: 'failed' };
    }
    // The user may have answered meanwhile.
    void writeCount(() => Math.min(place, metrics().ownConsecutiveMsgCount)).then(() =>
      placesTaken.delete(place),
    );
    return { kind: 'sent', message };
  }

  return {
    counts,
    draft,
    metrics,

    /** Every new configuration replaces the estimate. */
    configure(next: ChatConfig) {
      if (next === config) return;
      config = next;
      counts.setState(countsOf(next));
    },

    /** Sends the draft. Whatever refuses it leaves its text in the field. */
    async send(sender: Sender): Promise<SendOutcome> {
      if (draft.text() === '') return { kind: 'empty' };
      const why = refusalOf(config.regex_for_validation, draft.text());
      if (why !== null) return { kind: 'invalid', why };

      const outcome = isHost ? sendAsHost(sender) : sendAsUser(sender);
      underWay.add(outcome);
      await outcome;
      underWay.delete(outcome);
      return outcome;
    },

    /** Acts on messages as they arrive, or as a watch finds them: one that had failed, and the end of a host's run. */
    followMessages: () =>
      conversation.store.subscribe(({ messages, data }, before) => {
        if (messages === before.messages && data === before.data) return;
        for (const [id, settle] of inDoubt) {
          const message = messages.find((held) => held.id === id);
          if (message && inDoubt.delete(id)) settle(message);
        }
        if (isHost && isAnswered()) void writeCount(() => (isAnswered() ? 0 : heldCount()));
      }),

    /** Waits for the messages that are under way, withdraws the price, and says whether the balance may have changed. */
    async leave(): Promise<boolean> {
      await Promise.all(underWay);
      if (priceMarker) movePriceMarker('');
      return hasTriedToPay;
    },
  };
}
