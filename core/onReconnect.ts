import { useEffect, useEffectEvent } from 'react';
import { network } from '@/platform/kits/network';

/** Tells when the network returns after an outage. Being online from the start is no return. */
export function onReconnect(handler: () => void): () => void {
  let wasOffline = false;
  return network.onConnection((isConnected) => {
    if (isConnected && wasOffline) handler();
    wasOffline = !isConnected;
  });
}

export function useOnReconnect(handler: () => void): void {
  const handle = useEffectEvent(handler);
  useEffect(() => onReconnect(() => handle()), []);
}
