import { STORAGE_KEYS } from '@/constants/storageKeys';
import { attempt } from '../errors';
import { rawStore } from '../storage/rawStore';
import { fetchDataWithoutParse } from '../storage/storage';
import { GlobalStateConstants, GlobalStateSingleton } from './GlobalStateSingleton';

let counting: Promise<void> = Promise.resolve();

/** Waits for a count in progress: a session's first requests go out in the same moment. */
export const storedAppOpenCount = () =>
  counting.then(() => fetchDataWithoutParse(STORAGE_KEYS.APP_OPEN_COUNT));

/** Uses the raw store, where a failed read throws: it must not pass for "never opened" and restart the count. */
export function handleAppOpenCount(): Promise<void> {
  counting = attempt('Error in fetching app opens', async () => {
    const count = (Number(await rawStore.read(STORAGE_KEYS.APP_OPEN_COUNT)) || 0) + 1;
    await rawStore.write(STORAGE_KEYS.APP_OPEN_COUNT, String(count));
    GlobalStateSingleton.setValue(GlobalStateConstants.APP_OPEN_COUNT, count);
  });
  return counting;
}
