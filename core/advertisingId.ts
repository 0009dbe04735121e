import { advertising } from '@/platform/kits/advertising';
import { firebaseAnalytics } from '@/platform/kits/firebaseAnalytics';
import { meta } from '@/platform/kits/meta';
import { permissions } from '@/platform/kits/permissions';
import { attempt, logError, recordError } from './errors';

/** Null unless the person allows tracking; may show the system's dialog. Never throws. */
export async function fetchAdvertisingId(): Promise<string | null> {
  try {
    const answer = await permissions.request('tracking');
    void reportTrackingChoice();
    if (answer !== 'granted') return null;
    return (await advertising.id()) || null;
  } catch (error) {
    recordError(error, 'Error fetching Advertising ID');
    logError('Error fetching Advertising ID', error);
    return null;
  }
}

/** Tells Meta and Google what the person has answered. Who hasn't been asked yet hasn't agreed. */
export const reportTrackingChoice = () =>
  attempt('Error reporting the tracking choice', async () => {
    const agrees = (await permissions.status('tracking')) === 'granted';
    await Promise.all([
      meta.setAdvertiserTrackingEnabled(agrees),
      firebaseAnalytics.setConsent({
        analytics_storage: true,
        ad_storage: agrees,
        ad_user_data: agrees,
        ad_personalization: agrees,
      }),
    ]);
  });
