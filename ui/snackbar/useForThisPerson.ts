import { useMemo, useState } from 'react';
import { watchPerson } from '@/core/state/person';
import { useIsMounted } from '@/core/useIsMounted';

/** A notice may outlast its screen, but not its person: what a closed screen says after a logout is dropped. */
export function useForThisPerson<Args extends unknown[]>(show: (...args: Args) => void) {
  const [isSamePerson] = useState(watchPerson);
  const isMounted = useIsMounted();

  // Effects depend on this function.
  return useMemo(
    () =>
      (...args: Args) => {
        if (isMounted() || isSamePerson()) show(...args);
      },
    [isMounted, isSamePerson, show],
  );
}
