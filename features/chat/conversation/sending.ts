import { createStore } from 'zustand';
import { attempt, logError } from '@/core/errors';
import type { HostRecord } from '@/core/models/host';
import type { StoredUser } from '@/core/models/user';
import { refusalOf } from '@/core/utils/forbiddenPatterns';
import { takeTurns } from '@/core/utils/takeTurns';
import {
  MessageRefused,
  type ChatMessage,
  type ChatMessageCustomFields,
} from '@/platform/kits/chatService/contract';
import { isKnown, type ChatConfig } from '../chatConfig';
import type { LiveConversation } from './conversation';
import type { Draft } from './input/draft';
import { metricsOf } from './metrics';

/** Our own estimate between two loads of the configuration. What a message costs is the server's decision. */
interface Counts {
  free: number;
  /** Free and paid messages alike. */
  remaining: number;
}

/** After "sentBefore", an earlier version of the text stands in the conversation, and the new one in the field. */
type Delivery =
  | { kind: 'sent' | 'sentBefore'; message: ChatMessage }
  | { kind: 'refused'; why?: string }
  | { kind: 'failed' };

type SendOutcome =
  Delivery | { kind: 'invalid'; why: string } | { kind: 'empty' | 'noBalance' | 'limitReached' };

interface Sender {
  user: StoredUser | null;
  /** A host's own record. */
  host?: HostRecord;
  /** The send has failed, and later its message has turned up in the conversation. */
  onTurnUp?: (message: ChatMessage) => void;
}

interface Visit {
  conversation: LiveConversation;
  draft: Draft;
  isHost: boolean;
  config: ChatConfig;
  /** As the chat's context keeps it between visits. */
  priceMarker: string | null;
  onPriceMarker: (marker: string) => void;
}

// A limit that the server doesn't name refuses nothing.
const countsOf = (config: ChatConfig): Counts => ({
  free: config.free_message_balance ?? 0,
  remaining: config.messages_remaining_count ?? Infinity,
});

/** The server's numbers say that the next message can't be paid for. */
export const isOutOfMessages = (config: ChatConfig) => countsOf(config).remaining <= 0;

const getUserProps = (user: StoredUser | null) => ({ preferredLanguages: user?.preferred_languages });

/** Customers receive it, so it holds what their app reads, and nothing else: whether she can be called. */
const publicPartOf = ({ is_busy, sessions }: HostRecord) => ({
  is_busy,
  sessions: {
    audio: { is_available: sessions?.audio?.is_available },
    video: { is_available: sessions?.video?.is_available },
  },
});

/** Whether a text goes out, what it carries and how it is counted, for one visit of a conversation. */
export function createSending({ conversation, draft, isHost, config, priceMarker, onPriceMarker }: Visit) {
  const counts = createStore(() => countsOf(config));
  const underWay = new Set<Promise<unknown>>();
  /** Which of a host's messages in a row (1st, 2nd …) are on their way, or not yet in the channel's count. */
  const uncounted = new Set<number>();
  /** What is still to be done for a failed message, by its id, if it turns out to be stored. */
  const onceStored = new Map<string, (message: ChatMessage) => void>();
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

  /** Unless the text is sent, it comes back to the field. */
  async function deliver(
    fields: ChatMessageCustomFields,
    { user, onTurnUp }: Sender,
    countLate: (message: ChatMessage) => void,
  ): Promise<Delivery> {
    const unsent = draft.takeForSending();
    const { id, text, triedTexts } = unsent;
    onceStored.delete(id);
    try {
      const message = await conversation.send({
        id,
        text,
        ...fields,
        message_metadata: config.message_metadata ?? {},
        receiverId: conversation.store.getState().peer?.id,
        userData: getUserProps(user),
      });
      const isSentBefore = message.text !== text && triedTexts.includes(message.text);
      if (isSentBefore) draft.keepUnsent({ ...unsent, triedTexts: [] });
      else draft.refill();
      return { kind: isSentBefore ? 'sentBefore' : 'sent', message };
    } catch (error) {
      logError('Error sending a message:', error);
      if (error instanceof MessageRefused) {
        draft.keepUnsent(unsent);
        return { kind: 'refused', why: error.reason };
      }
      onceStored.set(id, (message) => {
        countLate(message);
        onTurnUp?.(message);
      });
      draft.keepUnsent({ ...unsent, triedTexts: [...triedTexts, text] });
      return { kind: 'failed' };
    }
  }

  async function sendAsCustomer(sender: Sender): Promise<SendOutcome> {
    const isFree = counts.getState().free > 0;
    if (!isFree) hasTriedToPay = true;
    if (!isFree && counts.getState().remaining <= 0 && !draft.mayBeStored()) return { kind: 'noBalance' };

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
      if (!isFree && isKnown(countedUnder)) movePriceMarker(priceMarker === null ? id : '');
    }

    count(-1);
    const delivery = await deliver({ is_free_message: isFree }, sender, (late) => {
      count(-1);
      showPrice(late);
    });
    if ('message' in delivery) showPrice(delivery.message);
    else count(+1);
    return delivery;
  }

  async function sendAsHost(sender: Sender): Promise<SendOutcome> {
    const inARow = Math.max(isAnswered() ? 0 : heldCount(), ...uncounted) + 1;
    if (inARow > (config.host_allowed_consecutive_msg_count ?? Infinity)) return { kind: 'limitReached' };

    uncounted.add(inARow);
    const delivery = await deliver(
      { hostData: sender.host && publicPartOf(sender.host) },
      sender,
      () => void writeCount(() => Math.min(heldCount() + 1, metrics().ownConsecutiveMsgCount)),
    );
    if (!('message' in delivery)) {
      uncounted.delete(inARow);
      return delivery;
    }
    // The customer may have answered meanwhile.
    void writeCount(() => Math.min(inARow, metrics().ownConsecutiveMsgCount)).then(() =>
      uncounted.delete(inARow),
    );
    return delivery;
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

      const outcome = isHost ? sendAsHost(sender) : sendAsCustomer(sender);
      underWay.add(outcome);
      await outcome;
      underWay.delete(outcome);
      return outcome;
    },

    /** Acts on messages as they arrive, or as a watch finds them: one that had failed, and an answer to the host. */
    followMessages: () =>
      conversation.store.subscribe(({ messages, data }, before) => {
        if (messages === before.messages && data === before.data) return;
        draft.dropStored(messages);
        for (const [id, finish] of onceStored) {
          const message = messages.find((held) => held.id === id);
          if (message && onceStored.delete(id)) finish(message);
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
