import { useEffect, useRef } from 'react';

/** Calls `action` with the last value once `delayMs` have passed without another; never after the component's end. */
export function useDebounce<Value>(action: (value: Value) => void, delayMs: number): (value: Value) => void {
  const latest = useRef(action);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    latest.current = action;
  });
  useEffect(() => () => clearTimeout(timer.current), []);

  return (value) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => latest.current(value), delayMs);
  };
}
