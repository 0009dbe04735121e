import { advertising } from '@/platform/kits/advertising';
import { permissions } from '@/platform/kits/permissions';
import { logError, recordError } from './errors';

/** Null unless the person allows tracking; may show the system's dialog. Never throws. */
export async function fetchAdvertisingId(): Promise<string | null> {
  try {
    if ((await permissions.request('tracking')) !== 'granted') return null;
    return (await advertising.id()) || null;
  } catch (error) {
    recordError(error, 'Error fetching Advertising ID');
    logError('Error fetching Advertising ID', error);
    return null;
  }
}
