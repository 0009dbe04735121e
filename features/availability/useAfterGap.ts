import { useEffect, useEffectEvent } from 'react';
import { useSocketContext } from './SocketProvider';

/** For what follows the nearest provider's messages: it has to be loaded again after each gap in them. */
export function useAfterGap(load: () => void): void {
  const { gapCount } = useSocketContext();
  const loadNow = useEffectEvent(load);
  useEffect(() => {
    if (gapCount > 0) loadNow();
  }, [gapCount]);
}
