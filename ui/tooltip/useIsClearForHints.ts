import { use, useState } from 'react';
import { CoveredContext } from '@/libs/ui-kit/covered';
import { useTimeout } from '@/libs/ui-kit/useTimeout';
import { useHasOpenWindow } from '@/platform/views/modalWindows';

/** Outlasts the gap between one pop-up and the next. */
const SETTLE_MS = 500;

/** Hints come after the pop-ups: under one, or under another screen, their one showing could be used up unseen. */
export function useIsClearForHints(mayShow = true, settleMs = SETTLE_MS): boolean {
  const isCovered = use(CoveredContext);
  const isUncovered = !useHasOpenWindow() && !isCovered && mayShow;
  const [hasSettled, setSettled] = useState(false);
  if (hasSettled && !isUncovered) setSettled(false);
  useTimeout(() => setSettled(true), isUncovered && settleMs);
  return hasSettled;
}
