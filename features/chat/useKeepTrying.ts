import { useEffect, useEffectEvent } from 'react';
import { nextChance } from '@/core/http/nextChance';

/** Does it again at each next chance, one at a time, for as long as it is due. The first time is somebody else's. */
export function useKeepTrying(isDue: boolean, act: () => Promise<unknown>): void {
  const tryAgain = useEffectEvent(act);
  useEffect(() => {
    if (!isDue) return undefined;
    let isOver = false;
    async function keepTrying() {
      for (let round = 1; ; round++) {
        await nextChance(round);
        if (isOver) return;
        await tryAgain();
      }
    }
    void keepTrying();
    return () => void (isOver = true);
  }, [isDue]);
}
