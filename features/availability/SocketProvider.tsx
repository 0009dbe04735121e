import { createContext, use, useEffect, useState, type ReactNode } from 'react';
import { logError } from '@/core/errors';
import { useGlobalContext } from '@/core/state/GlobalContext';
import type { SocketMessageEvent } from '@/platform/kits/webSocket/contract';
import { keepConnected } from './connection';

export type MessageListener = (event: SocketMessageEvent) => void;

interface SocketContextValue {
  /** The connection that opened last. Setting its `onmessage` cuts the subscribers off until the next one. */
  socket: WebSocket | null;
  /** How often a connection has opened, the first included. */
  reconnectionCount: number;
  subscribeToMessages: (listener: MessageListener) => () => void;
}

const notYetOpen = { socket: null, reconnectionCount: 0 };

export const SocketContext = createContext<SocketContextValue>({
  ...notYetOpen,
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
  const [opened, setOpened] = useState<Omit<SocketContextValue, 'subscribeToMessages'>>(notYetOpen);

  useEffect(() => {
    if (!user) return undefined;
    return keepConnected({
      onOpen: (socket) => setOpened((last) => ({ socket, reconnectionCount: last.reconnectionCount + 1 })),
      onMessage: listeners.notify,
    });
  }, [user, listeners]);

  return (
    <SocketContext value={{ ...opened, subscribeToMessages: listeners.subscribe }}>{children}</SocketContext>
  );
}
