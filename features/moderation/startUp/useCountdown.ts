import { useEffect, useState } from 'react';
import { Strings } from '@/constants/strings';
import { handleCountdownOrDate } from '@/ui/dates';

const ENDED = '00hr : 00m : 00s';

/** The time until `end`, read from the clock every second. Without one, it never ends. */
export function useCountdown(end: number | undefined) {
  const [text, setText] = useState<string>(Strings.CALCULATING);
  const [passedEnd, setPassedEnd] = useState<number | null>(null);

  useEffect(() => {
    if (end === undefined) return undefined;
    let timer: ReturnType<typeof setTimeout>;
    const tick = () => {
      const msLeft = end - Date.now();
      setText(msLeft < 0 ? ENDED : handleCountdownOrDate(end));
      // Just after each whole second, and so after the end: until then the server still says "blocked".
      if (msLeft >= 0) timer = setTimeout(tick, (msLeft % 1000) + 1);
      else setPassedEnd(end);
    };
    tick();
    return () => clearTimeout(timer);
  }, [end]);

  return { text, hasEnded: passedEnd === end };
}
