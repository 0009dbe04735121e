import { STORAGE_KEYS } from '@/constants/storageKeys';
import { attempt } from '../errors';
import { rawStore } from '../storage/rawStore';
import { GlobalStateConstants, GlobalStateSingleton } from './GlobalStateSingleton';

/** Uses the raw store, where a failed read throws: it must not pass for "never opened" and restart the count. */
export async function handleAppOpenCount(): Promise<void> {
  await attempt('Error in fetching app opens', async () => {
    const count = (Number(await rawStore.read(STORAGE_KEYS.APP_OPEN_COUNT)) || 0) + 1;
    await rawStore.write(STORAGE_KEYS.APP_OPEN_COUNT, String(count));
    GlobalStateSingleton.setValue(GlobalStateConstants.APP_OPEN_COUNT, count);
  });
}
