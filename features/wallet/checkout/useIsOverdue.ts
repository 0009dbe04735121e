import { useEffect, useState } from 'react';
import type { CheckoutState } from './states';

/** Longer than any gateway takes to open, Juspay's start included. */
const OPENING_LIMIT_MS = 20_000;

/**
 * Whether the gateway should long be covering the screen. All three kits' native halves can fail to open without a
 * word, which can't be told from a person who takes their time to pay. So nothing is called off for it.
 */
export function useIsOverdue(state: CheckoutState): boolean {
  const [overdue, setOverdue] = useState<CheckoutState>();
  useEffect(() => {
    if (state.stage !== 'paying') return undefined;
    const timer = setTimeout(() => setOverdue(state), OPENING_LIMIT_MS);
    return () => clearTimeout(timer);
  }, [state]);
  return overdue === state;
}
