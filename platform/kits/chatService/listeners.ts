import type { ChatEvent } from './contract';

export function createListeners() {
  const listeners = new Set<(event: ChatEvent) => void>();
  return {
    onEvent: (listener: (event: ChatEvent) => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    emit: (event: ChatEvent) => {
      for (const listener of new Set(listeners)) listener(event);
    },
  };
}
