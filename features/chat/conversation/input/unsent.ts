import { createStore } from 'zustand';
import { watchPerson } from '@/core/state/person';

export interface UnsentMessage {
  id: string;
  text: string;
  /** The texts that have been sent under this id without an answer: one of them may be stored. */
  triedTexts: readonly string[];
  /** Counts up from message to message, as they were first sent: what was written first is read first. */
  order: number;
}

type Unsent = ReturnType<typeof createUnsent>;

export const createUnsent = () => createStore(() => ({ messages: [] as readonly UnsentMessage[] }));

let ofPerson = { isCurrent: () => false, byChannel: new Map<string, Unsent>() };

/** What the person couldn't send in a conversation. It outlives the visit, but neither the person nor the app's process. */
export function unsentIn(channelId: string): Unsent {
  if (!ofPerson.isCurrent()) ofPerson = { isCurrent: watchPerson(), byChannel: new Map() };
  const unsent = ofPerson.byChannel.get(channelId) ?? createUnsent();
  ofPerson.byChannel.set(channelId, unsent);
  return unsent;
}
