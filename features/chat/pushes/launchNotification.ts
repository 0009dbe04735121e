import { Redirect } from '@/constants/routes';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { attempt } from '@/core/errors';
import type { DeepLinkTrigger } from '@/core/navigation/routeTypes';
import { fetchDataWithoutParse, saveData } from '@/core/storage/storage';
import { isPushForStoredUser } from '@/core/streamUser';
import { wait } from '@/core/utils/values';
import { notifications } from '@/platform/kits/notifications';
import { conversationOf, isChatPush } from './chatPush';
import { logNotificationOpened } from './events';
import { isNewPress } from './notificationPress';

/** Leads to the conversation whose notification started the app. */
export async function handleNotificationPressInKilledState(
  setTrigger: (trigger: DeepLinkTrigger) => void,
): Promise<void> {
  const launch = await attempt('Error reading the launch notification:', () => notifications.launchedBy());
  if (!launch || !isChatPush(launch.data) || !isNewPress(launch.id)) return;
  if (!(await isPushForStoredUser(launch.data))) return;

  // Android names it again when it brings back a process that it had ended.
  if (launch.id === (await fetchDataWithoutParse(STORAGE_KEYS.LAST_INTERACTED_NOTIFICATION_ID))) return;
  await saveData(STORAGE_KEYS.LAST_INTERACTED_NOTIFICATION_ID, launch.id);

  logNotificationOpened({ ...launch, data: { ...launch.data, receivedAt: launch.sentTime } });
  await wait(200);
  setTrigger({ screen: Redirect.CHAT, params: { ...conversationOf(launch.data) } });
}
