import { useEffect, useEffectEvent } from 'react';

/**
 * Calls `act` once, after `ms`. Without a number, as in `isOpen && 3000` while closed, nothing waits. Drawing again
 * changes nothing, but another `occasion` starts the wait anew.
 */
export function useTimeout(act: () => void, ms: number | false | null | undefined, occasion?: unknown): void {
  const actNow = useEffectEvent(act);
  useEffect(() => {
    if (typeof ms !== 'number') return undefined;
    const timer = setTimeout(() => actNow(), ms);
    return () => clearTimeout(timer);
  }, [ms, occasion]);
}
