import { useRef, useState } from 'react';
import { DOUBLE_TAP_MS } from '@/libs/ui-kit/doubleTap';
import { wait } from './utils/values';

// Outside the hook, as the React compiler skips hooks with a `finally`.
async function runAlone(isBusy: { current: boolean }, setRunning: (on: boolean) => void, act: () => unknown) {
  if (isBusy.current) return;
  isBusy.current = true;
  try {
    const work = act();
    if (work instanceof Promise) {
      setRunning(true);
      await work;
    } else {
      await wait(DOUBLE_TAP_MS);
    }
  } finally {
    isBusy.current = false;
    setRunning(false);
  }
}

/**
 * One tap, one act: gives a function that does nothing while its last call is under way, and whether that is so. The
 * second tap of a double never counts, even if a busy phone hands over both before it draws anything.
 */
export function useOneAtATime<Args extends unknown[]>(
  act: (...args: Args) => unknown,
): [run: (...args: Args) => Promise<void>, isRunning: boolean] {
  const isBusy = useRef(false);
  const [isRunning, setRunning] = useState(false);
  return [(...args) => runAlone(isBusy, setRunning, () => act(...args)), isRunning];
}
