import { useLayoutEffect, useRef } from 'react';

/**
 * For buttons that cost money and can take each other's place. Nobody can redirect a finger in so short a time: what this
 * returns tells, at a tap, whether the tap was aimed before `shown` became another. Nothing is drawn for it.
 */
export function useJustChanged(shown: unknown) {
  const changedAt = useRef(-Infinity);
  useLayoutEffect(() => () => void (changedAt.current = performance.now()), [shown]);
  return () => performance.now() - changedAt.current < 300;
}
