import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { Redirect } from '@/constants/routes';
import { navigateTo } from '@/core/navigation/navigationService';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { ScreenHeader } from '@/ui/ScreenHeader';
import { HostWalletBalance } from '../../wallet/HostWalletBalance';
import { UserWalletBalance } from '../../wallet/UserWalletBalance';

export function ChatListHeader() {
  const { isHost, walletBalance } = useGlobalContext('isHost', 'walletBalance');
  return (
    <ScreenHeader title="Chats">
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
