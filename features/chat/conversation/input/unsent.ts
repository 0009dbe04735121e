import { createStore } from 'zustand';
import { watchPerson } from '@/core/state/person';

export interface UnsentMessage {
  id: string;
  text: string;
  /** Its earlier texts, if any of them may have been stored under the id. */
  tried: readonly string[];
  /** Counts up from message to message, in the order they were first sent. */
  place: number;
}

type Unsent = ReturnType<typeof createUnsent>;

export const createUnsent = () => createStore(() => ({ messages: [] as readonly UnsentMessage[] }));

let own = { isCurrent: () => false, byChannel: new Map<string, Unsent>() };

/** What the person couldn't send in a conversation. It outlives the visit, but neither the person nor the app's process. */
export function unsentIn(channelId: string): Unsent {
  if (!own.isCurrent()) own = { isCurrent: watchPerson(), byChannel: new Map() };
  const unsent = own.byChannel.get(channelId) ?? createUnsent();
  own.byChannel.set(channelId, unsent);
  return unsent;
}
