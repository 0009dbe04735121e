import { useEffect, useEffectEvent } from 'react';
import { nextChance } from './http/nextChance';
import { useAppState } from './useAppState';

/** Repeats what has failed, at each next chance, until it isn't due any more. In the background only if `isNeededThere`. */
export function useKeepTrying(isDue: boolean, retry: () => Promise<unknown>, isNeededThere = false): void {
  const tryAgain = useEffectEvent(retry);
  const { isBackground } = useAppState();
  const isWanted = isDue && (isNeededThere || !isBackground);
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
