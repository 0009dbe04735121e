import { useEffect, useEffectEvent } from 'react';
import { crashReports } from '@/platform/kits/crashReports';
import { phoneAuth } from '@/platform/kits/phoneAuth';
import { fullNumberOf, usesFirebase, type PhoneNumber } from './countries';
import { recordStep } from './recordStep';

/** Tells when Firebase has verified this number, which it may do without a typed code. */
export function useFirebaseVerification(number: PhoneNumber, onVerified: () => void): void {
  const isNeeded = usesFirebase(number.selectedCountry);

  const handleUser = useEffectEvent((user: { phoneNumber: string | null } | null) => {
    // Android may still verify the number that was entered before this one.
    if (user?.phoneNumber === fullNumberOf(number)) onVerified();
    recordStep('Firebase auth state changed', number.selectedCountry);
  });

  useEffect(() => {
    if (!isNeeded) return undefined;
    const stop = phoneAuth.onUser((user) => handleUser(user));
    return () => {
      crashReports.log('Unsubscribing from Firebase auth state changed');
      stop();
    };
  }, [isNeeded]);
}
