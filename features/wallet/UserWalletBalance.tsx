import { StyleSheet, Text } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import { Ripple } from '@/ui/Ripple';
import { CurrencyIcon } from './CurrencyIcon';
import { inWords } from './prices';

interface UserWalletBalanceProps {
  /** In coins. */
  walletBalance: number | null | undefined;
  onPress?: () => void;
}

export function UserWalletBalance({ walletBalance, onPress }: UserWalletBalanceProps) {
  return (
    <Ripple
      aria-label={typeof walletBalance === 'number' ? `Wallet: ${inWords(walletBalance, 'coin')}` : 'Wallet'}
      hitSlop={8}
      style={pillStyles.pill}
      onPress={onPress}
    >
      <CurrencyIcon currency="coin" size={24} />
      <Text style={pillStyles.balance}>{walletBalance ?? UNKNOWN_BALANCE}</Text>
    </Ripple>
  );
}

/** A 0 in its place would tell people that their money is gone. */
export const UNKNOWN_BALANCE = '–';

export const pillStyles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 34,
    paddingLeft: 4,
    paddingRight: 12,
    borderRadius: 17,
    borderWidth: 1,
    borderColor: colors.whiteOpacity.white40,
    backgroundColor: colors.coin_background,
  },
  balance: { ...typography.label2P, color: colors.base.white },
});
