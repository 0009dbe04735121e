import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { Strings } from '@/constants/strings';
import { typography } from '@/constants/typography';
import { network } from '@/platform/kits/network';
import { StatusMessage } from '@/ui/StatusMessage';
import { ThemedButton } from '@/ui/ThemedButton';
import { CardOutlines } from './CardOutlines';

interface FeedFooterProps {
  hasHosts: boolean;
  loading: boolean;
  hasFailed: boolean;
  onRetry: () => void;
}

/** What follows the last card, or stands in place of the cards while there are none. */
export function FeedFooter({ hasHosts, loading, hasFailed, onRetry }: FeedFooterProps) {
  const [isOnline, setOnline] = useState(true);
  useEffect(() => network.onConnection(setOnline), []);
  const retry = { title: Strings.TRY_AGAIN, onPress: onRetry };

  if (hasHosts) {
    return (
      <View style={styles.footer}>
        {loading && <ActivityIndicator aria-label="Loading more" size="large" color={colors.base.white} />}
        {hasFailed && (
          <>
            <Text style={styles.trouble}>{isOnline ? 'Couldn’t load more buddies.' : Strings.OFFLINE}</Text>
            <ThemedButton {...retry} buttonHeight={40} buttonStyle={styles.retry} />
          </>
        )}
      </View>
    );
  }

  // Offline comes first: the request would keep trying for many seconds.
  if (isOnline && loading) return <CardOutlines />;
  const status = !isOnline ? STATUS.offline : hasFailed ? STATUS.failed : STATUS.empty;
  return (
    <View style={styles.status}>
      <StatusMessage {...status} action={retry} />
    </View>
  );
}

const STATUS = {
  offline: { icon: 'WifiSlash', title: 'You are offline', detail: Strings.CHECK_INTERNET_CONNECTION },
  failed: { icon: 'WarningCircle', title: Strings.FEED_FAILED, detail: Strings.SOMETHING_WENT_WRONG },
  empty: { icon: 'MoonStars', title: 'No buddies around', detail: Strings.ALL_BUDDYS_CURRENTLY_UNAVAILABLE },
} as const;

const styles = StyleSheet.create({
  // Leaves room for the offer that sticks to the screen's foot.
  footer: { alignItems: 'center', gap: 12, minHeight: 96, paddingTop: 8, paddingBottom: 24 },
  trouble: { ...typography.body2, color: colors.whiteOpacity.white60 },
  retry: { paddingHorizontal: 24 },
  status: { marginTop: 56 },
});
