import { useEffect } from 'react';
import { wait } from '@/core/utils/values';
import type { CheckoutParams } from './routes';

type RunningCall = Pick<CheckoutParams, 'source' | 'bookingData'>;

let runningCall: RunningCall | undefined;
let isConnected = false;

/** The running call, if there is one. Coins that come meanwhile are for it, wherever they were bought. */
export const getRunningCall = () => runningCall;

const LOOK_MS = 250;
const LOOKS = 40;

/**
 * Waits until the running call is connected, at most ten seconds. Call it before a payment is confirmed: the server tells
 * of the bought minutes only once, over the call's own connection. If that is down, the call ends as if nothing had been
 * paid.
 */
export async function untilCallIsConnected(): Promise<void> {
  for (let look = 0; runningCall && !isConnected && look < LOOKS; look++) await wait(LOOK_MS);
}

/** `call` is null unless the customer pays by the minute. */
export function useRunningCall(call: RunningCall | null, isCallConnected: boolean): void {
  useEffect(() => {
    if (!call) return;
    runningCall = call;
    return () => {
      if (runningCall === call) runningCall = undefined;
    };
  }, [call]);
  useEffect(() => {
    isConnected = isCallConnected;
  }, [isCallConnected]);
}
