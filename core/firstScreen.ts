import { useEffect } from 'react';

/** Calls must also come in for whoever starts on another screen than the home, or whose home can't be loaded. */
const LONGEST_WAIT_MS = 2000;

let isDrawn = false;
const waiting = new Set<() => void>();

/** For the part of a home that people came for. */
export function useMarkFirstScreenDrawn(isShown = true): void {
  useEffect(() => {
    if (!isShown) return;
    isDrawn = true;
    for (const goOn of waiting) goOn();
  }, [isShown]);
}

/**
 * Puts off work that loads a heavy kit until a signed-in person's first screen shows its content. Each piece of work
 * gets a task of its own, so touches are answered in between. Returns the function that calls it off.
 */
export function afterFirstScreen(work: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;

  function cancel() {
    clearTimeout(timer);
    waiting.delete(goOn);
  }
  function goOn() {
    cancel();
    timer = setTimeout(work);
  }

  if (isDrawn) {
    goOn();
  } else {
    waiting.add(goOn);
    timer = setTimeout(goOn, LONGEST_WAIT_MS);
  }
  return cancel;
}

/** The same for work that goes on, such as listening: `begin` returns the function that ends it, and so does this. */
export function fromFirstScreenOn(begin: () => () => void): () => void {
  let end: (() => void) | undefined;
  const cancel = afterFirstScreen(() => (end = begin()));
  return () => {
    cancel();
    end?.();
  };
}
