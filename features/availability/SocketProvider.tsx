import { createContext, use, useEffect, useState, type ReactNode } from 'react';
import { logError } from '@/core/errors';
import { useGlobalContext } from '@/core/state/GlobalContext';
import type { SocketMessageEvent } from '@/platform/kits/webSocket/contract';
import { keepConnected } from './connection';

export type MessageListener = (event: SocketMessageEvent) => void;

/** The connection itself stays inside: whoever set its one `onmessage` would make all others deaf. */
interface SocketContextValue {
  /** How often a connection has opened, the first included. */
  reconnectionCount: number;
  subscribeToMessages: (listener: MessageListener) => () => void;
}

export const SocketContext = createContext<SocketContextValue>({
  reconnectionCount: 0,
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
  const [reconnectionCount, setReconnectionCount] = useState(0);

  useEffect(() => {
    if (!user) return undefined;
    return keepConnected({
      onOpen: () => setReconnectionCount((count) => count + 1),
      onMessage: listeners.notify,
    });
  }, [user, listeners]);

  return (
    <SocketContext value={{ reconnectionCount, subscribeToMessages: listeners.subscribe }}>
      {children}
    </SocketContext>
  );
}
