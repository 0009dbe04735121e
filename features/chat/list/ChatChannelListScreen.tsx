import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { logImpressionEvent } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { useOneAtATime } from '@/core/useOneAtATime';
import { PullToRefresh } from '@/platform/views/PullToRefresh';
import { Layout } from '@/ui/Layout';
import { LoadFailed } from '@/ui/NoRows';
import { ScreenCapturePrevent } from '@/ui/ScreenCapturePrevent';
import { useChatConfig } from '../ChatContext';
import { AwaitedChats } from './AwaitedChats';
import { ChatListHeader } from './ChatListHeader';
import { CustomChannelPreview } from './CustomChannelPreview';
import { NoChats } from './NoChats';
import { useChannelFeed } from './useChannelFeed';

export function ChatChannelListScreen() {
  const { unreadCount, refetchConfig } = useChatConfig();
  const { entries, channels, error, refetchList, loadMore, refresh } = useChannelFeed();
  const isFocused = useIsFocused();
  const [pull, isRefreshing] = useOneAtATime(refresh);
  const hasRows = !!entries?.length && !!channels?.length;

  const refetchBoth = useEffectEvent(() => Promise.all([refetchConfig(), refetchList()]));
  useEffect(() => {
    if (isFocused) void refetchBoth();
  }, [isFocused]);
  useEffect(() => {
    if (unreadCount > 0 && !hasRows) void refetchBoth();
  }, [unreadCount, hasRows]);

  useEffect(() => {
    if (!isFocused) return;
    logImpressionEvent(AnalyticsConstants.VIEW_CHAT_LOGS_SCREEN, {
      screen_name: AnalyticsConstants.CHAT_LOG_SCREEN,
      chat_history: hasRows,
    });
  }, [isFocused, hasRows]);

  return (
    <ScreenCapturePrevent>
      <Layout>
        <ChatListHeader />
        <PullToRefresh refreshing={isRefreshing} onRefresh={() => void pull()}>
          {(refreshControl) => (
            <FlatList
              testID="chat-list"
              data={hasRows ? channels : []}
              keyExtractor={({ channelId }) => channelId}
              renderItem={({ item, index }) => (
                <CustomChannelPreview
                  channel={item}
                  entry={entries?.find(({ channel_id }) => channel_id === item.channelId)}
                  position={index}
                />
              )}
              ListEmptyComponent={
                entries && (channels || !entries.length) ? (
                  <NoChats />
                ) : error ? (
                  <LoadFailed title="Couldn’t load your chats" error={error} onRetry={() => void refresh()} />
                ) : (
                  <AwaitedChats />
                )
              }
              contentContainerStyle={styles.content}
              refreshControl={refreshControl}
              showsVerticalScrollIndicator={false}
              onEndReached={loadMore}
              onEndReachedThreshold={0.5}
            />
          )}
        </PullToRefresh>
      </Layout>
    </ScreenCapturePrevent>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
});
