import { useState } from 'react';
import { useTimeout } from '@/libs/ui-kit/useTimeout';
import type { CheckoutState } from './states';

const LIMIT_MS: Partial<Record<CheckoutState['stage'], number>> = {
  // Whoever leaves now has bought nothing: no gateway opens afterwards.
  ordering: 5000,
  // Longer than any gateway takes to open, Juspay's start included.
  paying: 20_000,
  // Whoever leaves now gets the coins all the same.
  validating: 5000,
};

/**
 * Whether the gateway should long be covering the screen, so that a way back is due. All three kits' native halves can
 * fail to open without a word, which can't be told from a person who takes their time to pay. So nothing is called off.
 */
export function useIsOverdue(state: CheckoutState): boolean {
  const [overdue, setOverdue] = useState<CheckoutState>();
  useTimeout(() => setOverdue(state), LIMIT_MS[state.stage], state);
  return overdue === state;
}
