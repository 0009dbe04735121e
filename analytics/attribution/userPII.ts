import { attempt } from '@/core/errors';
import { crypto } from '@/platform/kits/crypto';
import { firebaseAnalytics } from '@/platform/kits/firebaseAnalytics';

/** The digest of a value in the form in which advertising services match it: trimmed and in lower case. */
export async function sha256(value: unknown) {
  const text = typeof value === 'string' ? value.trim().toLowerCase() : '';
  return text && crypto.sha256(text);
}

/** Lets Firebase match the user by a hashed phone number. It goes to no other service, and never fails. */
export const sendUserPII = (mobileNumber?: string | null) =>
  attempt('Error sending the hashed phone number', async () =>
    firebaseAnalytics.logEvent(
      'user_pii_match',
      mobileNumber ? { hashed_phone: await sha256(mobileNumber) } : {},
    ),
  );
