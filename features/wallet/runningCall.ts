import { useEffect } from 'react';
import { wait } from '@/core/utils/values';
import type { CheckoutParams } from './routes';

type RunningCall = Pick<CheckoutParams, 'source' | 'bookingData'>;

let runningCall: RunningCall | undefined;
let isConnected = false;

/** The call that runs beneath whatever is open. Coins that come meanwhile, from wherever, are for it. */
export const getRunningCall = () => runningCall;

const LOOK_MS = 250;
const LOOKS = 40;

/**
 * The server tells of bought minutes only once, over the call's own connection. After a dead spot that may be back later
 * than the rest, and the call would end as if nothing had been paid. So nobody asks for them before; but ten seconds are
 * enough, as the coins are wanted too.
 */
export async function untilCallCanHear(): Promise<void> {
  for (let look = 0; runningCall && !isConnected && look < LOOKS; look++) await wait(LOOK_MS);
}

/** For a call that the customer pays by the minute. Nothing is given for any other. */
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
