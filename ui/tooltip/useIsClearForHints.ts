import { useEffect, useState } from 'react';
import { useHasOpenWindow } from '@/platform/views/modalWindows';

/** Outlasts the gap between one pop-up and the next. */
const SETTLE_MS = 500;

/** For hints that run out by themselves: under a pop-up or another screen, their one showing would be used up unseen. */
export function useIsClearForHints(isInFront: boolean): boolean {
  const isUncovered = !useHasOpenWindow() && isInFront;
  const [hasSettled, setSettled] = useState(false);
  if (hasSettled && !isUncovered) setSettled(false);

  useEffect(() => {
    if (!isUncovered) return undefined;
    const timer = setTimeout(() => setSettled(true), SETTLE_MS);
    return () => clearTimeout(timer);
  }, [isUncovered]);

  return hasSettled;
}
