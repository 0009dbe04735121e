import { logAppEvent } from '@/analytics/events';
import { getLanguageForAnalytics } from '@/analytics/extractors';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { getActiveScreenName } from '@/core/navigation/navigationService';
import { globalValues } from '@/core/state/globalValues';
import { getHostAvailabilityStatus } from '@/core/utils/hostData';
import type { ChatMessage } from '@/platform/kits/chatService/contract';
import { isNewCustomer } from '../wallet/newCustomer';

/** New customers are offered every call, also by hosts who are away. */
export const fakeAvailability = () => ({
  fake_availability_status: isNewCustomer()
    ? AnalyticsConstants.AV_FAKE_AVAILABILITY
    : AnalyticsConstants.NO_FAKE_AVAILABILITY,
});

export function logMessageReceived(channelId: string, message: ChatMessage, freeMessagesLeft?: number): void {
  const { isHost } = globalValues.getState();
  const { id, name } = message.user;
  const locale = getLanguageForAnalytics(message.userData?.preferredLanguages);
  logAppEvent(AnalyticsConstants.CHAT_MESSAGE_RECEIVED, {
    channel_id: channelId,
    screen_name: AnalyticsConstants.CHAT_SCREEN,
    active_screen_name: getActiveScreenName().analyticsScreenName,
    msg_id: message.id,
    message_text: message.text,
    message_received_time: new Date().toISOString(),
    ...(isHost
      ? {
          user_id: id,
          user_name: name,
          user_locale: locale,
          user_active_status: AnalyticsConstants.USER_ACTIVE,
        }
      : {
          host_id: id,
          host_user_name: name,
          host_locale: locale,
          host_active_status: getHostAvailabilityStatus(message.hostData),
          free_messages_left: freeMessagesLeft,
          ...fakeAvailability(),
        }),
  });
}
