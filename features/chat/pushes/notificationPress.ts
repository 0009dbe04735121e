import { STORAGE_KEYS } from '@/constants/storageKeys';
import { navigationRef } from '@/core/navigation/navigationService';
import { GlobalStateConstants, GlobalStateSingleton } from '@/core/state/GlobalStateSingleton';
import { watchPerson } from '@/core/state/person';
import { saveData } from '@/core/storage/storage';
import { isPushForStoredUser } from '@/core/streamUser';
import { openUrl } from '@/core/utils/openUrl';
import { textOf } from '@/core/utils/values';
import type { NotificationEvent } from '@/platform/kits/notifications/contract';
import { isChatPush } from './chatPush';
import { logNotificationOpened } from './events';

const pressedIds = new Set<string>();

/** The system tells of a press as an event and as what launched the app, and repeats the latter whenever it is asked. */
export function isNewPress(id: string | undefined): boolean {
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
