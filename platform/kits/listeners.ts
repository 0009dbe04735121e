/** Each listener comes with `listen`, and goes with what that returns; both also while an event is emitted. */
export function createListeners<Event>() {
  const listeners = new Set<(event: Event) => void>();
  return {
    listen: (listener: (event: Event) => void) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    emit: (event: Event) => {
      for (const listener of new Set(listeners)) listener(event);
    },
  };
}
