import { useEffect, useMemo, useRef, useState } from 'react';
import { watchPerson } from '@/core/state/person';

/** A notice may outlast its screen, but not its person: what a closed screen says after a logout is dropped. */
export function useForThisPerson<Args extends unknown[]>(show: (...args: Args) => void) {
  const [isSamePerson] = useState(watchPerson);
  const isMounted = useRef(true);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  // Effects depend on this function.
  return useMemo(
    () =>
      (...args: Args) => {
        if (isMounted.current || isSamePerson()) show(...args);
      },
    [isSamePerson, show],
  );
}
