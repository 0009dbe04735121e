import { Text } from 'react-native';
import { Redirect } from '@/constants/routes';
import { navigateTo } from '@/core/navigation/navigationService';
import { Ripple } from '@/ui/Ripple';
import { pillStyles, UNKNOWN_BALANCE } from './UserWalletBalance';

/** A host's earnings, in rupees. */
export function HostWalletBalance({ walletBalance }: { walletBalance: number | null | undefined }) {
  const amount = `₹ ${walletBalance ?? UNKNOWN_BALANCE}`;
  return (
    <Ripple
      aria-label={`Earnings: ${amount}`}
      hitSlop={8}
      style={[pillStyles.pill, { paddingLeft: 12 }]}
      onPress={() => navigateTo(Redirect.HOST_EARNINGS_SCREEN)}
    >
      <Text style={pillStyles.balance}>{amount}</Text>
    </Ripple>
  );
}
