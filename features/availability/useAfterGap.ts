import { useEffect, useEffectEvent } from 'react';
import { useSocketContext } from './SocketProvider';

/**
 * Calls `load` at each reconnection of the nearest `SocketProvider`, whose messages of the meantime are lost, and at its
 * first connection if the data is older. `loadedAt` is a query's `dataUpdatedAt`: 0 until there is an answer.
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
