import { createListeners } from '../listeners';
import type { Call, CallEvents, CallState, Watched } from './contract';

type Name = keyof CallEvents;

/** A call's listeners, for both halves: it keeps the contract's promises about "call.accepted" and "call.ended". */
export function createCallEvents(state: Watched<CallState>, currentUserId: string) {
  const { listen, emit } = createListeners<{ name: Name; event: any }>();
  const raised = new Set<Name>();
  let isEnding = false;

  function raise<Raised extends Name>(name: Raised, event: CallEvents[Raised]) {
    if (name === 'call.accepted' || name === 'call.ended') {
      if (raised.has(name)) return;
      raised.add(name);
    }
    emit({ name, event });
  }

  state.subscribe((now, before) => {
    // The state changes just before its event comes, and the event knows more.
    const unlessTold = (tell: () => void) => void Promise.resolve().then(tell);
    if (now.hasEnded && !before.hasEnded) {
      const event = isEnding ? { user: { id: currentUserId } } : {};
      unlessTold(() => raise('call.ended', event));
    }
    if (now.isCreatedByMe && before.callingState === 'ringing' && now.callingState === 'joining') {
      const id = now.members.find(({ userId }) => userId !== currentUserId)?.userId ?? '';
      unlessTold(() => raise('call.accepted', { user: { id } }));
    }
  });

  const on: Call['on'] = (name, listener) =>
    listen((raised) => raised.name === name && listener(raised.event));

  /** An end that is found while we ask for one, or afterwards, is ours. */
  async function ending(end: () => Promise<unknown>) {
    isEnding = true;
    try {
      await end();
    } catch (error) {
      isEnding = false;
      throw error;
    }
  }

  return { on, raise, ending };
}
