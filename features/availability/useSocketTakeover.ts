import { useEffect, useEffectEvent } from 'react';
import { useSocketContext, type MessageListener } from './SocketProvider';

function takeOver(socket: WebSocket, handler: MessageListener) {
  socket.onmessage = handler;
  return () => {
    if (socket.onmessage === handler) socket.onmessage = null;
  };
}

/** Makes `handler` the one message handler of the nearest provider's connection, and of each that follows it. */
export function useSocketTakeover(handler: MessageListener): void {
  const { socket } = useSocketContext();
  const handle = useEffectEvent(handler);
  useEffect(() => (socket ? takeOver(socket, (event) => handle(event)) : undefined), [socket]);
}
