import { useEffect, useEffectEvent } from 'react';
import { nextChance } from '@/core/http/nextChance';
import { useAppState } from '@/core/useAppState';

/**
 * Does it again at each next chance, one at a time, for as long as it is due and the app is in front. The first time is
 * somebody else's.
 */
export function useKeepTrying(isDue: boolean, act: () => Promise<unknown>): void {
  const tryAgain = useEffectEvent(act);
  const { isBackground } = useAppState();
  const isWanted = isDue && !isBackground;
  useEffect(() => {
    if (!isWanted) return undefined;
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
  }, [isWanted]);
}
