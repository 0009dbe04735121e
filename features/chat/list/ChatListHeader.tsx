import { StyleSheet, Text } from 'react-native';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { colors } from '@/constants/colors';
import { Redirect } from '@/constants/routes';
import { typography } from '@/constants/typography';
import { navigateTo } from '@/core/navigation/navigationService';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { ScreenHeader } from '@/ui/ScreenHeader';
import { HostWalletBalance } from '../../wallet/HostWalletBalance';
import { UserWalletBalance } from '../../wallet/UserWalletBalance';

export function ChatListHeader() {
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
  header: { height: 58, paddingVertical: 0 },
  title: { ...typography.title2, color: colors.base.white },
});
