import { useEffect, useEffectEvent } from 'react';
import { AppEventEmitter } from './AppEventEmitter';

/** Listens to one of the app's signals for as long as the component lives. */
export function useAppEvent<Payload = void>(name: string, handler: (payload: Payload) => void): void {
  const handle = useEffectEvent(handler);
  useEffect(() => {
    const listener = (payload: Payload) => handle(payload);
    AppEventEmitter.on(name, listener);
    return () => AppEventEmitter.off(name, listener);
  }, [name]);
}
