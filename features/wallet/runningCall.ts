import { useEffect } from 'react';
import type { CheckoutParams } from './routes';

type RunningCall = Pick<CheckoutParams, 'source' | 'bookingData'>;

let runningCall: RunningCall | undefined;

/** The call that runs beneath whatever is open. Coins that come meanwhile, from wherever, are for it. */
export const getRunningCall = () => runningCall;

/** For a call that the customer pays by the minute. Nothing is given for any other. */
export function useRunningCall(call: RunningCall | null): void {
  useEffect(() => {
    if (!call) return;
    runningCall = call;
    return () => {
      if (runningCall === call) runningCall = undefined;
    };
  }, [call]);
}
