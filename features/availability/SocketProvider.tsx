import { createContext, use, useEffect, useState, type ReactNode } from 'react';
import { attempt } from '@/core/errors';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useKeepTrying } from '@/core/useKeepTrying';
import { createListeners } from '@/platform/kits/listeners';
import type { SocketMessageEvent } from '@/platform/kits/webSocket/contract';
import { fetchOwnProfile } from '../session/ownProfile';
import { keepConnected } from './connection';

export type MessageListener = (event: SocketMessageEvent) => void;

interface Connection {
  /** How often a connection has opened, the first included. */
  reconnectionCount: number;
  /** Undefined until the first handshake has ended. */
  isConnected?: boolean;
}

/** Without the socket itself: it has one `onmessage`, and whoever set that would take the messages from all others. */
interface SocketContextValue extends Connection {
  subscribeToMessages: (listener: MessageListener) => () => void;
}

const SocketContext = createContext<SocketContextValue>({
  reconnectionCount: 0,
  subscribeToMessages: () => () => {},
});

export const useSocketContext = () => use(SocketContext);

function createMessages() {
  const { listen, emit } = createListeners<SocketMessageEvent>();
  const subscribe = (listener: MessageListener) =>
    listen((event) => void attempt('Socket message listener failed', () => listener(event)));
  return { subscribe, emit };
}

/**
 * Holds a connection while somebody is signed in; a message alone draws nothing again. The home, "Recent" and the app's
 * root have a provider each, and so connections of their own. Data follows them through `useLive`.
 */
export function SocketProvider({ children }: { children?: ReactNode }) {
  const { user } = useGlobalContext('user');
  const userId = user?.id;
  const [messages] = useState(createMessages);
  const [connection, setConnection] = useState<Connection>({ reconnectionCount: 0 });

  useEffect(() => {
    if (userId == null) return undefined;
    return keepConnected({
      onOpen: () =>
        setConnection((last) => ({ reconnectionCount: last.reconnectionCount + 1, isConnected: true })),
      onClose: () => setConnection((last) => ({ ...last, isConnected: false })),
      onMessage: messages.emit,
    });
  }, [userId, messages]);

  // An expired login keeps the connection shut. Any request renews it, but who only waits for calls, mostly with the screen
  // off, may send none for hours.
  const isShut = userId != null && connection.isConnected === false;
  useKeepTrying(isShut, () => attempt('Checking the login failed:', fetchOwnProfile), true);

  return (
    <SocketContext value={{ ...connection, subscribeToMessages: messages.subscribe }}>
      {children}
    </SocketContext>
  );
}
