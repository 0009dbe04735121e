import { useEffect, useState } from 'react';
import { Strings } from '@/constants/strings';
import { handleCountdownOrDate, readTime } from '@/ui/dates';

const ENDED = '00hr : 00m : 00s';

/** The time until `expiresAt`, read from the clock every second. One that can't be read never comes. */
export function useCountdown(expiresAt: string) {
  const [text, setText] = useState<string>(Strings.CALCULATING);

  useEffect(() => {
    const end = readTime(expiresAt)?.getTime();
    if (end === undefined) return undefined;
    let timer: ReturnType<typeof setTimeout>;
    const tick = () => {
      const msLeft = end - Date.now();
      setText(msLeft < 0 ? ENDED : handleCountdownOrDate(end));
      // Just after each whole second, and so after the end: until then the server still says "blocked".
      if (msLeft >= 0) timer = setTimeout(tick, (msLeft % 1000) + 1);
    };
    tick();
    return () => clearTimeout(timer);
  }, [expiresAt]);

  return { text, hasEnded: text === ENDED };
}
