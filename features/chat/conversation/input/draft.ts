import { createStore } from 'zustand';
import { withPlainPunctuation } from '@/core/utils/text';
import type { ChatMessage } from '@/platform/kits/chatService/contract';
import { crypto } from '@/platform/kits/crypto';
import { createUnsent, type UnsentMessage } from './unsent';

/** Whoever empties the field by holding down a key shall not delete what comes back next. */
const CALM_MS = 1000;

let lastPlace = 0;

export type Draft = ReturnType<typeof createDraft>;

/** What is left to send of a message, once the conversation's messages are known. */
function leftOf(message: UnsentMessage, messages: readonly ChatMessage[]): UnsentMessage | undefined {
  const stored = message.tried.length > 0 && messages.find(({ id }) => id === message.id);
  if (!stored) return message;
  return stored.text === message.text ? undefined : { ...message, tried: [] };
}

/**
 * The text being written. It is a store of its own, so that a typed key draws the input again and nothing else. Texts that
 * couldn't be sent come back to it, one at a time, whenever it is free.
 */
export function createDraft(unsent = createUnsent()) {
  const store = createStore(() => ({ typed: '' }));
  /** What is judged and sent. */
  const text = () => withPlainPunctuation(store.getState().typed.trim());
  /** The message that has come back to the field. Whatever becomes of its text there, it stays the same message. */
  let returned: UnsentMessage | undefined;
  let isShown = false;
  let calm: ReturnType<typeof setTimeout> | undefined;

  function fill(message?: UnsentMessage) {
    clearTimeout(calm);
    returned = message;
    store.setState({ typed: message?.text ?? '' });
  }

  function bringBack() {
    const [next, ...others] = unsent.getState().messages;
    if (!next || !isShown || text() !== '') return;
    fill(next);
    unsent.setState({ messages: others });
  }

  /** In its old place: what was written first is read first, however often it fails. */
  const putBack = (message: UnsentMessage) =>
    unsent.setState(({ messages }) => ({
      messages: [...messages, message].sort((a, b) => a.place - b.place),
    }));

  return {
    store,
    text,
    bringBack,
    putBack,
    /** An earlier try may have been stored, and paid for. */
    isInDoubt: () => !!returned?.tried.length,

    /** The answer empties the field, as its screen goes. */
    show() {
      isShown = true;
      bringBack();
      const stop = unsent.subscribe(bringBack);
      return () => {
        isShown = false;
        stop();
        if (returned && text() !== '') putBack({ ...returned, text: text() });
        fill();
      };
    },

    type(typed: string) {
      store.setState({ typed });
      clearTimeout(calm);
      if (typed === '') calm = setTimeout(bringBack, CALM_MS);
    },

    /** Empties the field for a message that goes out. One that may have been stored keeps its id: no id is charged twice. */
    take(): UnsentMessage {
      const { id, tried } = returned?.tried.length ? returned : { id: crypto.randomUuid(), tried: [] };
      const message = { id, tried, text: text(), place: returned?.place ?? ++lastPlace };
      fill();
      return message;
    },

    /** Messages that have turned up in the conversation need no second try. */
    letGo(messages: readonly ChatMessage[]) {
      const left = returned && leftOf({ ...returned, text: text() }, messages);
      if (returned && !left) fill();
      else returned = left;
      const waiting = unsent.getState().messages;
      const others = waiting.flatMap((message) => leftOf(message, messages) ?? []);
      if (others.length < waiting.length) unsent.setState({ messages: others });
      bringBack();
    },
  };
}
