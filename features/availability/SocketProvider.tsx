import { createContext, use, useEffect, useState, type ReactNode } from 'react';
import { logError } from '@/core/errors';
import { useGlobalContext } from '@/core/state/GlobalContext';
import type { SocketMessageEvent } from '@/platform/kits/webSocket/contract';
import { keepConnected } from './connection';

export type MessageListener = (event: SocketMessageEvent) => void;

/** The connection itself stays inside: whoever set its one `onmessage` would make all others deaf. */
interface SocketContextValue {
  /** The connections so far, and when the last one opened; see `useAfterGap`. */
  openings: { count: number; at: number };
  subscribeToMessages: (listener: MessageListener) => () => void;
}

const SocketContext = createContext<SocketContextValue>({
  openings: { count: 0, at: 0 },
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

/**
 * Holds a connection while somebody is signed in. Messages pass by without a render. The home, "Recent" and the app's root
 * have one each: so their `openings` count the gaps in what they themselves have heard.
 */
export function SocketProvider({ children }: { children?: ReactNode }) {
  const { user } = useGlobalContext('user');
  const userId = user?.id;
  const [listeners] = useState(createListeners);
  const [openings, setOpenings] = useState({ count: 0, at: 0 });

  useEffect(() => {
    if (userId == null) return undefined;
    return keepConnected({
      onOpen: () => setOpenings(({ count }) => ({ count: count + 1, at: Date.now() })),
      onMessage: listeners.notify,
    });
  }, [userId, listeners]);

  return (
    <SocketContext value={{ openings, subscribeToMessages: listeners.subscribe }}>{children}</SocketContext>
  );
}
