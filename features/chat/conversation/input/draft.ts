import { createStore } from 'zustand';
import { crypto } from '@/platform/kits/crypto';

interface Outgoing {
  id: string;
  text: string;
}

export type Draft = ReturnType<typeof createDraft>;

/** The text being written. It is a store of its own, so that a typed key draws the input again and nothing else. */
export function createDraft() {
  const store = createStore(() => ({ typed: '' }));
  const text = () => store.getState().typed.trim();
  // A send that timed out may have been stored all the same. Under the same id it is not stored, or charged, twice.
  let failed: Outgoing | undefined;

  function type(typed: string) {
    store.setState({ typed });
    if (failed?.text !== text()) failed = undefined;
  }

  return {
    store,
    text,
    type,

    /** Empties the field for a message that goes out. */
    take(): Outgoing {
      const outgoing = failed ?? { id: crypto.randomUuid(), text: text() };
      type('');
      return outgoing;
    },

    /** Returns a message that failed to the field, unless the next one is being written there. */
    putBack(outgoing: Outgoing) {
      if (text() !== '') return;
      type(outgoing.text);
      failed = outgoing;
    },

    /** Takes that message out of the field again, unless it has been changed there. */
    withdraw(id: string) {
      if (failed?.id === id) type('');
    },
  };
}
