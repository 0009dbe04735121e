import { useEffect, useEffectEvent } from 'react';
import { useSocketContext, type MessageListener } from './SocketProvider';

/** Hears the nearest provider's messages, over all its connections and whoever else listens. */
export function useSocketMessages(handler: MessageListener): void {
  const { subscribeToMessages } = useSocketContext();
  const handle = useEffectEvent(handler);
  useEffect(() => subscribeToMessages((event) => handle(event)), [subscribeToMessages]);
}
