import { logAppEvent, logNotificationEvent, logTapEvent } from '@/analytics/events';
import { getAnalyticsEventDate } from '@/analytics/extractors';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { getActiveScreenName } from '@/core/navigation/navigationService';
import { globalValues } from '@/core/state/globalValues';
import { numberOf, textOf } from '@/core/utils/values';
import type { Notification, PushData } from '@/platform/kits/notifications/contract';
import { conversationOf } from './chatPush';

function messageProperties(data: PushData, title: unknown, body: unknown) {
  const { isHost } = globalValues.getState();
  return {
    channel_id: conversationOf(data).channelId,
    screen_name: 'notification',
    // On iOS, Firebase's kit takes "message_id" for its own.
    msg_id: data.message_id ?? data.id,
    message_text: body,
    message_received_time: new Date().toISOString(),
    ...(isHost
      ? { user_id: data.sender_id, user_name: title }
      : { host_id: data.sender_id, host_user_name: title }),
  };
}

const arrivalProperties = (data: PushData) => ({
  ...messageProperties(data, data.title, data.body),
  active_screen_name: getActiveScreenName().analyticsScreenName,
});

export const logNotificationReceived = (data: PushData) =>
  logNotificationEvent(AnalyticsConstants.CHAT_NOTIFICATION_RECEIVED, arrivalProperties(data));

export const logPushedMessageReceived = (data: PushData) =>
  logAppEvent(AnalyticsConstants.CHAT_MESSAGE_RECEIVED, {
    ...arrivalProperties(data),
    screen_name: AnalyticsConstants.CHAT_SCREEN,
  });

export function logNotificationOpened({ data, title, body }: Notification): void {
  const receivedAt = getAnalyticsEventDate(numberOf(data.receivedAt) ?? textOf(data.receivedAt));
  logTapEvent(AnalyticsConstants.CHAT_NOTIFICATION_OPENED, {
    ...messageProperties(data, title, body),
    ...(receivedAt && { message_received_time: receivedAt }),
  });
}
