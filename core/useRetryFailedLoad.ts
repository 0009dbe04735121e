import { useEffect, useEffectEvent } from 'react';
import { EventEmitterEvents } from '@/constants/appEvents';
import { network } from '@/platform/kits/network';
import { useAppEvent } from './useAppEvent';

/**
 * For what is loaded once and has no "Try Again" of its own: while `hasFailed`, it is loaded again when the person
 * retries or pulls the feed, and when the network returns.
 */
export function useRetryFailedLoad(hasFailed: boolean, load: () => unknown): void {
  const retry = () => {
    if (hasFailed) void load();
  };
  useAppEvent(EventEmitterEvents.RETRY_FAILED_LOADS, retry);

  const onReturn = useEffectEvent(retry);
  useEffect(() => {
    let wasOffline = false;
    return network.onConnection((isConnected) => {
      if (isConnected && wasOffline) onReturn();
      wasOffline = !isConnected;
    });
  }, []);
}
