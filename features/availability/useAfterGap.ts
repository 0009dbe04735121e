import { useEffect, useEffectEvent } from 'react';
import { useSocketContext } from './SocketProvider';

/**
 * For what follows the nearest provider's messages: it has to be loaded again after each gap in them, and after the first
 * connection, if it was loaded before that. `loadedAt` is a query's `dataUpdatedAt`: 0 until there is an answer.
 */
export function useAfterGap(load: () => void, loadedAt: number): void {
  const { count, at } = useSocketContext().openings;
  const loadIfBehind = useEffectEvent(() => {
    if (count > 1 || (loadedAt > 0 && loadedAt < at)) load();
  });
  useEffect(() => {
    if (count > 0) loadIfBehind();
  }, [count]);
}
