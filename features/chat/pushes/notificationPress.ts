import { Redirect } from '@/constants/routes';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { attempt } from '@/core/errors';
import { navigationRef } from '@/core/navigation/navigationService';
import type { DeepLinkTrigger } from '@/core/navigation/routeTypes';
import { GlobalStateConstants, GlobalStateSingleton } from '@/core/state/GlobalStateSingleton';
import { watchPerson } from '@/core/state/person';
import { fetchDataWithoutParse, saveData } from '@/core/storage/storage';
import { isPushForStoredUser } from '@/core/streamUser';
import { openUrl } from '@/core/utils/openUrl';
import { textOf, wait } from '@/core/utils/values';
import { notifications } from '@/platform/kits/notifications';
import type { NotificationEvent } from '@/platform/kits/notifications/contract';
import { conversationOf, isChatPush } from './chatPush';
import { logNotificationOpened } from './events';

const pressedIds = new Set<string>();

/** The system tells of a press as an event and as what launched the app, and repeats the latter whenever it is asked. */
function isNewPress(id: string | undefined): boolean {
  if (id === undefined) return true;
  const isNew = !pressedIds.has(id);
  pressedIds.add(id);
  return isNew;
}

/** Opens a pressed notification's link, now or once the home screen is there. During a call the press is lost. */
export async function handleNotificationActionEvent({
  type,
  notification,
}: NotificationEvent): Promise<void> {
  if (type !== 'press' || !isNewPress(notification.id)) return;
  if (GlobalStateSingleton.getValue(GlobalStateConstants.ACTIVE_CALL)) return;
  if (isChatPush(notification.data)) {
    if (!(await isPushForStoredUser(notification.data))) return;
    logNotificationOpened(notification);
  }

  const url = textOf(notification.data.url);
  // A push's data is a stranger's: it may lead into the app, and nowhere else.
  if (!url?.startsWith('mivo://')) return;
  const isSamePerson = watchPerson();
  const open = () => {
    if (isSamePerson()) void openUrl(url);
  };
  if (navigationRef.isReady()) open();
  else GlobalStateSingleton.setValue(GlobalStateConstants.ROUTING_HANDLER, open);
  await saveData(STORAGE_KEYS.LAST_INTERACTED_NOTIFICATION_ID, notification.id);
}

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
