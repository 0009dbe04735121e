import { useEffect, useEffectEvent } from 'react';
import { useSocketContext } from './SocketProvider';

/**
 * For what follows the nearest provider's messages: it has to be loaded again after each gap in them, and after the first
 * connection, if it was loaded before that. By default no message before the first connection counts.
 */
export function useAfterGap(load: () => void, loadedAt = Infinity): void {
  const { count, at } = useSocketContext().openings;
  const loadIfBehind = useEffectEvent(() => {
    if (count > 1 || loadedAt < at) load();
  });
  useEffect(() => {
    if (count > 0) loadIfBehind();
  }, [count]);
}
