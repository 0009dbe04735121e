import { useEffect, useEffectEvent } from 'react';
import { onReconnect } from './onReconnect';

export function useOnReconnect(handler: () => void): void {
  const handle = useEffectEvent(handler);
  useEffect(() => onReconnect(() => handle()), []);
}
