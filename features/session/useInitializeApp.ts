import { useState } from 'react';
import { useCheckUserVerificationStatus } from './useCheckUserVerificationStatus';
import { restoreSession } from './restoreSession';

/**
 * Makes the global context follow storage: at the start, after a login and after a profile update. `isAppReady`
 * belongs to this one use of the hook; the sign-in screens leave when theirs turns true.
 */
export function useInitializeApp() {
  const [isAppReady, setAppReady] = useState(false);
  const { checkUserVerificationStatus } = useCheckUserVerificationStatus();

  async function initializeApp(): Promise<boolean> {
    const restored = await restoreSession(checkUserVerificationStatus);
    if (restored) setAppReady(true);
    return restored;
  }

  return { isAppReady, initializeApp };
}
