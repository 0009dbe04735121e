import { logTapEvent } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { Redirect } from '@/constants/routes';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { attempt } from '@/core/errors';
import type { DeepLinkTrigger } from '@/core/navigation/linkTargets';
import { fetchDataWithoutParse, saveData } from '@/core/storage/storage';
import { wait } from '@/core/utils/values';
import { notifications } from '@/platform/kits/notifications';

const asText = (value: unknown) => (typeof value === 'string' ? value : '');

/** Leads to the conversation whose notification started the app. */
export async function handleNotificationPressInKilledState(
  setTrigger: (trigger: DeepLinkTrigger) => void,
): Promise<void> {
  const launch = await attempt('Error reading the launch notification:', () => notifications.launchedBy());
  if (launch?.data.sender !== 'stream.chat') return;

  // The system may name the same notification again, to every home screen of this run.
  if (launch.id === (await fetchDataWithoutParse(STORAGE_KEYS.LAST_INTERACTED_NOTIFICATION_ID))) return;
  await saveData(STORAGE_KEYS.LAST_INTERACTED_NOTIFICATION_ID, launch.id);

  const params = { channelType: asText(launch.data.channel_type), channelId: asText(launch.data.channel_id) };
  logTapEvent(AnalyticsConstants.CHAT_NOTIFICATION_OPENED, {
    screen_name: 'notification',
    channel_id: params.channelId,
    msg_id: asText(launch.data.message_id),
  });
  await wait(200);
  setTrigger({ screen: Redirect.CHAT, params });
}
