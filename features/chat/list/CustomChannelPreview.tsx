import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { logImpressionEvent, logTapEvent } from '@/analytics/events';
import { getAnalyticsEventDate } from '@/analytics/extractors';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import { BlockedStatus } from '@/constants/enums';
import { Redirect } from '@/constants/routes';
import { navigateTo } from '@/core/navigation/navigationService';
import { useGlobalContext } from '@/core/state/GlobalContext';
import type { ChannelState } from '@/platform/kits/chatService/contract';
import type { ChatListEntry } from '../chatList';
import { ChannelPreviewRow } from './ChannelPreviewRow';

const IMPRESSION_AFTER_MS = 300;

interface CustomChannelPreviewProps {
  channel: ChannelState;
  entry: ChatListEntry | undefined;
  position: number;
}

/** A conversation in the list: it opens at a tap, and counts as seen once it has stood still for a moment. */
export function CustomChannelPreview({ channel, entry, position }: CustomChannelPreviewProps) {
  const { user, isHost } = useGlobalContext('user', 'isHost');
  const isFocused = useIsFocused();
  const { channelId, unreadCount } = channel;
  const latest = channel.messages.at(-1);
  const peer = channel.members.find(({ id }) => Number(id) !== user?.user_id);
  const entityDetail = entry ?? { is_blocked: BlockedStatus.NOT_BLOCKED };

  const properties = () => ({
    channel_id: channelId,
    screen_name: AnalyticsConstants.CHAT_LOG_SCREEN,
    unread_count: unreadCount,
    last_activity_visible: 'text',
    last_activity_id: latest?.id ?? '',
    last_activity_time: getAnalyticsEventDate(latest?.created_at),
    card_position: position,
    ...(isHost
      ? { user_name: peer?.name, user_id: peer?.id }
      : { host_user_name: peer?.name, host_id: peer?.id }),
  });

  const logImpression = useEffectEvent(() =>
    logImpressionEvent(AnalyticsConstants.CHAT_CARD_IMPRESSION, properties()),
  );
  const latestId = latest?.id;
  useEffect(() => {
    if (!isFocused || !latestId) return undefined;
    const timer = setTimeout(() => logImpression(), IMPRESSION_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isFocused, latestId, unreadCount, position]);

  function open() {
    navigateTo(Redirect.CHAT_SCREEN, {
      channelType: 'messaging',
      channelId,
      unreadMsgCount: unreadCount,
      entityDetail,
    });
    logTapEvent(AnalyticsConstants.TAP_CHAT_CARD, properties());
  }

  return (
    <>
      <Pressable
        role="button"
        testID="chat-row"
        android_ripple={{ color: colors.whiteOpacity.white20 }}
        style={({ pressed }) => pressed && styles.pressed}
        onPress={open}
      >
        <ChannelPreviewRow
          peer={peer}
          latest={latest}
          unreadCount={unreadCount}
          blockedStatus={entityDetail.is_blocked}
          isHost={isHost}
        />
      </Pressable>
      <View style={styles.separator} />
    </>
  );
}

const styles = StyleSheet.create({
  pressed: { opacity: 0.7 },
  separator: { height: 1, marginHorizontal: 12, backgroundColor: '#333333' },
});
