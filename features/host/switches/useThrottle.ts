import { useEffect, useRef } from 'react';

/**
 * A call runs at once and opens a window of `delay`; of the calls inside it, the last runs at its end. That run opens
 * no new window, and happens even if the component has gone: it holds the person's last choice.
 */
export function useThrottle<Args extends unknown[]>(
  run: (...args: Args) => unknown,
  delay: number,
): (...args: Args) => void {
  const latestRun = useRef(run);
  const openWindow = useRef<{ kept?: Args }>(null);
  useEffect(() => {
    latestRun.current = run;
  });

  return (...args) => {
    if (openWindow.current) {
      openWindow.current.kept = args;
      return;
    }
    openWindow.current = {};
    setTimeout(() => {
      const kept = openWindow.current?.kept;
      openWindow.current = null;
      if (kept) latestRun.current(...kept);
    }, delay);
    latestRun.current(...args);
  };
}
