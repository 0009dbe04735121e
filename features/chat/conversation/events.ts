import { logAppEvent, logImpressionEvent, logTapEvent } from '@/analytics/events';
import { getAnalyticsEventDate, getLanguageForAnalytics } from '@/analytics/extractors';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { BOOKING_SOURCE } from '@/constants/enums';
import type { FeedCard, Medium } from '@/core/models/host';
import { getActiveScreenName } from '@/core/navigation/navigationService';
import { globalValues } from '@/core/state/globalValues';
import { extractHostData, getHostAvailabilityStatus } from '@/core/utils/hostData';
import type { ChatMessage, ChatUser } from '@/platform/kits/chatService/contract';
import type { ChatConfig } from '../chatConfig';
import { fakeAvailability } from '../receivedEvent';
import type { Metrics } from './metrics';
import type { Availability } from './useGetHost';

/** What the screen knows of the conversation. Only a customer's screen holds a host's record. */
export interface Scene {
  channelId: string;
  isHost: boolean;
  peer: ChatUser | undefined;
  host: FeedCard | null;
  availability: Availability;
}

/** How things stood when the send button was pressed. */
interface AtPress {
  text: string;
  freeMsgsLeft: number;
  metrics: Metrics;
  config: ChatConfig;
}

const ON_SCREEN = { screen_name: A.CHAT_SCREEN };

const getUserStatus = (user: ChatUser | undefined) => (user?.online ? A.USER_ACTIVE : A.USER_UNAVAILABLE);

const inChannel = ({ channelId }: Scene) => ({ ...ON_SCREEN, channel_id: channelId });

const peerNamed = ({ isHost, peer }: Scene) =>
  isHost ? { user_id: peer?.id, user_name: peer?.name } : { host_id: peer?.id, host_user_name: peer?.name };

const hostReach = ({ host, availability }: Scene) => ({
  host_audio_available: availability.audio,
  host_video_available: availability.video,
  host_active_status: getHostAvailabilityStatus(host),
});

const aboutHost = (scene: Scene) => ({ ...extractHostData(scene.host), ...hostReach(scene) });

export function logViewed(scene: Scene, freeMsgsLeft: number): void {
  logImpressionEvent(A.VIEWED_CHAT_SCREEN, {
    ...inChannel(scene),
    free_messages_left: freeMsgsLeft,
    ...(scene.isHost
      ? { ...peerNamed(scene), user_active_status: getUserStatus(scene.peer) }
      : { ...aboutHost(scene), ...fakeAvailability() }),
  });
}

export function logUnreadViewed(scene: Scene, metrics: Metrics, unreadMsgCount: number): void {
  const { unreadCandidates, lastMessageSent } = metrics;
  for (const message of unreadCandidates.slice(0, unreadMsgCount)) {
    const locale = getLanguageForAnalytics(message.userData?.preferredLanguages);
    logImpressionEvent(A.UNREAD_CHAT_MESSAGE_VIEWED, {
      ...inChannel(scene),
      ...peerNamed(scene),
      active_screen_name: getActiveScreenName().analyticsScreenName,
      msg_id: message.id,
      message_text: message.text,
      message_received_time: getAnalyticsEventDate(message.created_at),
      unread_count: unreadMsgCount,
      prev_message_id: lastMessageSent?.id,
      prev_message_text: lastMessageSent?.text,
      prev_message_sent_time: getAnalyticsEventDate(lastMessageSent?.created_at),
      ...(scene.isHost
        ? { user_locale: locale }
        : { host_locale: locale, ...hostReach(scene), ...fakeAvailability() }),
    });
  }
}

function aboutSending(scene: Scene, { freeMsgsLeft, metrics, config }: AtPress) {
  const { lastMessageReceived } = metrics;
  return {
    ...inChannel(scene),
    ...peerNamed(scene),
    message_type: freeMsgsLeft > 0 ? A.FREE : A.PAID,
    prev_response_id: lastMessageReceived?.id,
    prev_response_text: lastMessageReceived?.text,
    prev_response_received_time: getAnalyticsEventDate(lastMessageReceived?.created_at),
    ...(scene.isHost
      ? {
          user_active_status: getUserStatus(scene.peer),
          consecutive_message_limit: config.host_allowed_consecutive_msg_count,
        }
      : {
          host_active_status: getHostAvailabilityStatus(scene.host),
          host_locale: getLanguageForAnalytics(scene.host?.preferred_languages),
          ...fakeAvailability(),
          message_rate: config.coins_per_message,
          free_messages_left: freeMsgsLeft,
        }),
  };
}

export function logSent(scene: Scene, atPress: AtPress, message: ChatMessage): void {
  logAppEvent(A.CHAT_MESSAGE_SENT, {
    ...aboutSending(scene, atPress),
    msg_id: message.id,
    message_text: message.text,
    message_sent_time: message.created_at,
    consecutive_message_sent_count: atPress.metrics.ownConsecutiveMsgCount + 1,
  });
}

export function logRefused(scene: Scene, atPress: AtPress, reason: string): void {
  logAppEvent(A.CHAT_MESSAGE_FAILED, {
    ...aboutSending(scene, atPress),
    failure_reason: reason,
    message_text: atPress.text,
    message_sent_time: new Date().toISOString(),
    consecutive_message_sent_count: atPress.metrics.ownConsecutiveMsgCount,
  });
}

export function logBack(scene: Scene): void {
  logTapEvent(A.TAP_BACK, { ...inChannel(scene), ...(scene.isHost ? peerNamed(scene) : aboutHost(scene)) });
}

export function logCallTap(scene: Scene, medium: Medium): void {
  logTapEvent(medium === 'audio' ? A.TAP_AUDIO_CALL : A.TAP_VIDEO_CALL, {
    ...aboutHost(scene),
    ...ON_SCREEN,
    source: BOOKING_SOURCE.CHAT,
    wallet_balance: globalValues.getState().walletBalance,
  });
}

export function logProfileTap({ peer }: Scene): void {
  logTapEvent(A.TAP_PROFILE_ICON, {
    screen_name: A.PROFILE_DETAIL_BOTTOM_SHEET,
    source: A.CHAT_SCREEN,
    user_id: peer?.id,
    host_id: globalValues.getState().user?.user_id,
  });
}

/** For the header's `PersonMenu`. */
export function menuEvents({ channelId: chat_id, isHost: is_host, peer }: Scene) {
  const complaint = { is_host, chat_id, [is_host ? 'customer_id' : 'host_id']: peer?.id };
  return {
    opened: { is_host, activity_type: A.CHAT },
    report: complaint,
    block: complaint,
    unblock: { is_host, chat_id, unblocked_user_id: peer?.id },
  };
}
