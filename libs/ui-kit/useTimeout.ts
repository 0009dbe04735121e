import { useEffect, useEffectEvent } from 'react';

/**
 * Calls `act` once, after `ms`. Without a number, as in `isOpen && 3000` while closed, nothing waits. Drawing again
 * changes nothing, but another `occasion` starts the wait anew.
 */
export function useTimeout(act: () => void, ms: number | false | null | undefined, occasion?: unknown): void {
  // A busy phone can draw another occasion just as the wait ends, before the effect clears it.
  const actNow = useEffectEvent((begunFor: unknown) => begunFor === occasion && act());
  useEffect(() => {
    if (typeof ms !== 'number') return undefined;
    const timer = setTimeout(() => actNow(occasion), ms);
    return () => clearTimeout(timer);
  }, [ms, occasion]);
}
