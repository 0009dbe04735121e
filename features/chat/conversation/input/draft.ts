import { createStore } from 'zustand';
import { withPlainPunctuation } from '@/core/utils/text';
import type { ChatMessage } from '@/platform/kits/chatService/contract';
import { crypto } from '@/platform/kits/crypto';
import { createUnsent, type UnsentMessage } from './unsent';

/** Whoever empties the field by holding down a key shall not delete what comes back next. */
const REFILL_AFTER_MS = 1000;

let lastOrder = 0;

export type Draft = ReturnType<typeof createDraft>;

/** What is left to send of a message, now that the conversation's messages are known. */
function restOf(message: UnsentMessage, messages: readonly ChatMessage[]): UnsentMessage | undefined {
  const stored = message.triedTexts.length > 0 && messages.find(({ id }) => id === message.id);
  if (!stored) return message;
  return stored.text === message.text ? undefined : { ...message, triedTexts: [] };
}

/**
 * The text field, and what becomes of a message that couldn't be sent:
 *
 * 1. `takeForSending` empties the field for a message that goes out.
 * 2. If it fails, `keepUnsent` puts it among the unsent messages.
 * 3. `refill` brings these back, one at a time and the oldest first, whenever the field is free. There the person may
 *    change the text or send it again.
 * 4. `dropStored` forgets those that have turned up in the conversation after all.
 *
 * A message that may have been stored keeps its id, whatever its text has become: an id is stored and charged only once.
 *
 * The typed text is a store of its own, so that a key draws the input again and nothing else.
 */
export function createDraft(unsent = createUnsent()) {
  const store = createStore(() => ({ typed: '' }));
  /** What is judged and sent. */
  const text = () => withPlainPunctuation(store.getState().typed.trim());
  /** The unsent message that has come back to the field. */
  let inField: UnsentMessage | undefined;
  let isShown = false;
  let refillTimer: ReturnType<typeof setTimeout> | undefined;

  function fill(message?: UnsentMessage) {
    clearTimeout(refillTimer);
    inField = message;
    store.setState({ typed: message?.text ?? '' });
  }

  function refill() {
    const [next, ...others] = unsent.getState().messages;
    if (!next || !isShown || text() !== '') return;
    fill(next);
    unsent.setState({ messages: others });
  }

  const keepUnsent = (message: UnsentMessage) =>
    unsent.setState(({ messages }) => ({
      messages: [...messages, message].sort((a, b) => a.order - b.order),
    }));

  return {
    store,
    text,
    refill,
    keepUnsent,
    /** An earlier try may have been stored, and paid for. */
    mayBeStored: () => !!inField?.triedTexts.length,

    /** Gives the function that empties the field as its screen goes. */
    show() {
      isShown = true;
      refill();
      const stop = unsent.subscribe(refill);
      return () => {
        isShown = false;
        stop();
        if (inField && text() !== '') keepUnsent({ ...inField, text: text() });
        fill();
      };
    },

    type(typed: string) {
      store.setState({ typed });
      clearTimeout(refillTimer);
      if (typed === '') refillTimer = setTimeout(refill, REFILL_AFTER_MS);
    },

    takeForSending(): UnsentMessage {
      const { id, triedTexts } = inField?.triedTexts.length
        ? inField
        : { id: crypto.randomUuid(), triedTexts: [] };
      const message = { id, triedTexts, text: text(), order: inField?.order ?? ++lastOrder };
      fill();
      return message;
    },

    dropStored(messages: readonly ChatMessage[]) {
      const rest = inField && restOf({ ...inField, text: text() }, messages);
      if (inField && !rest) fill();
      else inField = rest;
      const waiting = unsent.getState().messages;
      const others = waiting.flatMap((message) => restOf(message, messages) ?? []);
      if (others.length < waiting.length) unsent.setState({ messages: others });
      refill();
    },
  };
}
