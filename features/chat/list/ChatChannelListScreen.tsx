import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { logImpressionEvent } from '@/analytics/events';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import { Redirect } from '@/constants/routes';
import { typography } from '@/constants/typography';
import { navigateTo } from '@/core/navigation/navigationService';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { HostWalletBalance } from '@/features/wallet/HostWalletBalance';
import { UserWalletBalance } from '@/features/wallet/UserWalletBalance';
import { PullToRefresh } from '@/platform/views/PullToRefresh';
import { Layout } from '@/ui/Layout';
import { LoadFailed } from '@/ui/NoRows';
import { ScreenCapturePrevent } from '@/ui/ScreenCapturePrevent';
import { ScreenHeader } from '@/ui/ScreenHeader';
import { useChatConfig } from '../ChatContext';
import { CustomChannelPreview } from './CustomChannelPreview';
import { CustomLoadingIndicator } from './CustomLoadingIndicator';
import { NoChats } from './NoChats';
import { useChannelFeed } from './useChannelFeed';

export function ChatChannelListScreen() {
  const { unreadCount, refetchConfig } = useChatConfig();
  const { entries, channels, error, refetchList, loadMore, refresh } = useChannelFeed();
  const isFocused = useIsFocused();
  const [isRefreshing, setRefreshing] = useState(false);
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

  async function pull() {
    setRefreshing(true);
    await refresh();
    setRefreshing(false);
  }

  if (entries?.length === 0) {
    return (
      <View style={styles.empty}>
        <NoChats />
      </View>
    );
  }

  return (
    <ScreenCapturePrevent>
      <Layout>
        <Header />
        <PullToRefresh refreshing={isRefreshing} onRefresh={() => void pull()}>
          {(refreshControl) => (
            <FlatList
              testID="chat-list"
              data={channels}
              keyExtractor={({ channelId }) => channelId}
              renderItem={({ item, index }) => (
                <CustomChannelPreview
                  channel={item}
                  entry={entries?.find(({ channel_id }) => channel_id === item.channelId)}
                  position={index}
                />
              )}
              ListEmptyComponent={
                channels ? (
                  <NoChats />
                ) : error ? (
                  <LoadFailed title="Couldn’t load your chats" error={error} onRetry={() => void refresh()} />
                ) : (
                  <CustomLoadingIndicator />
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

function Header() {
  const { isHost, walletBalance } = useGlobalContext('isHost', 'walletBalance');
  return (
    <ScreenHeader containerStyle={styles.header}>
      <Text role="heading" style={styles.title}>
        Chats
      </Text>
      {isHost ? (
        <HostWalletBalance walletBalance={walletBalance} />
      ) : (
        <UserWalletBalance
          walletBalance={walletBalance}
          onPress={() => navigateTo(Redirect.WALLET_SCREEN, { source: AnalyticsConstants.CHAT_LOG_SCREEN })}
        />
      )}
    </ScreenHeader>
  );
}

const styles = StyleSheet.create({
  empty: { flex: 1, backgroundColor: colors.base.black },
  header: { height: 58, paddingVertical: 0 },
  title: { ...typography.title2, color: colors.base.white },
  content: { flexGrow: 1 },
});
