import { useEffect, useEffectEvent, useRef } from 'react';

/** How long a notice stays, in milliseconds. */
const NOTICE_DURATION = 5000;

/** A notice that replaces another gets the rest of its time, but at least so much that it can be read. */
const READING_TIME = 2000;

/** Calls `onEnd` when a notice has stood long enough. Each new `showing` is another notice, also with the same words. */
export function useNoticeTime(showing: unknown, onEnd: () => void): void {
  const endsAt = useRef(0);
  const end = useEffectEvent(onEnd);

  useEffect(() => {
    if (!showing) {
      endsAt.current = 0;
      return undefined;
    }
    const now = performance.now();
    endsAt.current = Math.max(endsAt.current || now + NOTICE_DURATION, now + READING_TIME);
    const timer = setTimeout(() => end(), endsAt.current - now);
    return () => clearTimeout(timer);
  }, [showing]);
}
