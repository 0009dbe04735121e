import { createContext, use, useEffect, useState, type ReactNode } from 'react';
import { logError } from '@/core/errors';
import { useGlobalContext } from '@/core/state/GlobalContext';
import type { SocketMessageEvent } from '@/platform/kits/webSocket/contract';
import { keepConnected } from './connection';

export type MessageListener = (event: SocketMessageEvent) => void;

/** The connection itself stays inside: whoever set its one `onmessage` would make all others deaf. */
interface SocketContextValue {
  /** How often messages may have been missed; see `useAfterGap`. */
  gapCount: number;
  subscribeToMessages: (listener: MessageListener) => () => void;
}

export const SocketContext = createContext<SocketContextValue>({
  gapCount: 0,
  subscribeToMessages: () => () => {},
});

export const useSocketContext = () => use(SocketContext);

function createListeners() {
  let listeners: MessageListener[] = [];
  return {
    subscribe: (listener: MessageListener) => {
      listeners = [...listeners, listener];
      return () => void (listeners = listeners.filter((other) => other !== listener));
    },
    notify: (event: SocketMessageEvent) => {
      for (const listener of listeners) {
        try {
          listener(event);
        } catch (error) {
          logError('Socket message listener failed', error);
        }
      }
    },
  };
}

/** Holds an availability connection of its own while somebody is signed in. Messages pass by without a render. */
export function SocketProvider({ children }: { children?: ReactNode }) {
  const { user } = useGlobalContext('user');
  const [listeners] = useState(createListeners);
  const [gapCount, setGapCount] = useState(0);

  useEffect(() => {
    if (!user) return undefined;
    return keepConnected({
      onReturn: () => setGapCount((count) => count + 1),
      onMessage: listeners.notify,
    });
  }, [user, listeners]);

  return (
    <SocketContext value={{ gapCount, subscribeToMessages: listeners.subscribe }}>{children}</SocketContext>
  );
}
