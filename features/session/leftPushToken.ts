import { STORAGE_KEYS } from '@/constants/storageKeys';
import { attempt } from '@/core/errors';
import { rawStore } from '@/core/storage/rawStore';
import { fetchData, saveData } from '@/core/storage/storage';
import { notifications } from '@/platform/kits/notifications';

/**
 * Whoever leaves in a dead spot stays on the chat service's list, and iPhones show such messages by themselves. So the push
 * token itself is voided, which needs the network too, but no login: it can be made up for later.
 */
export async function leavePushToken(): Promise<void> {
  await saveData(STORAGE_KEYS.LEFT_PUSH_TOKEN, Date.now());
  await dropLeftPushToken();
}

/**
 * For the next login, each start and each return of the network, until it has worked. Only begins it: whoever asks for a
 * token from then on gets a new one.
 */
export async function dropLeftPushToken(): Promise<void> {
  const left = await fetchData(STORAGE_KEYS.LEFT_PUSH_TOKEN);
  if (!left) return;
  void attempt('Error voiding the push token:', async () => {
    await notifications.dropPushToken();
    // The next person may have left as well, meanwhile.
    if ((await fetchData(STORAGE_KEYS.LEFT_PUSH_TOKEN)) === left)
      await rawStore.remove(STORAGE_KEYS.LEFT_PUSH_TOKEN);
    // Or have signed in with the old one. Firebase tells all who need it of the new one.
    await notifications.pushToken();
  });
}
