import { logError, recordError } from './errors';

type Handler = (payload?: any) => void;

const handlers = new Map<string, Set<Handler>>();

/** Signals between screens that don't know each other. A handler is registered once per name, however often added. */
export const AppEventEmitter = {
  on(name: string, handler: Handler): void {
    handlers.set(name, (handlers.get(name) ?? new Set()).add(handler));
  },
  off(name: string, handler: Handler): void {
    handlers.get(name)?.delete(handler);
  },
  /** Never throws: the sender may be a checkout that has just been paid. */
  emit(name: string, payload?: unknown): void {
    for (const handler of new Set(handlers.get(name))) {
      try {
        handler(payload);
      } catch (error) {
        logError(`A handler of ${name} failed`, error);
        recordError(error, name);
      }
    }
  },
};
