import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { Redirect } from '@/constants/routes';
import { Strings } from '@/constants/strings';
import { typography } from '@/constants/typography';
import { navigateTo } from '@/core/navigation/navigationService';
import { getCurrencySymbol } from '@/core/utils/text';
import { SheetBody } from '@/ui/SheetBody';
import { TavunBottomSheet } from '@/ui/TavunBottomSheet';
import { ThemedButton } from '@/ui/ThemedButton';
import { CurrencyIcon } from './CurrencyIcon';

interface PackageSheetProps {
  title: string | undefined;
  subtitle: string | undefined;
  coins: number;
  amount: number | undefined;
  currency: string | undefined;
  /** Tells the wallet where its visitor came from. */
  source: string;
  onClose: () => void;
}

/** Shows one package of coins and leads to the wallet. It sells nothing itself. */
export function PackageSheet({
  title,
  subtitle,
  coins,
  amount,
  currency,
  source,
  onClose,
}: PackageSheetProps) {
  const openWallet = () => {
    onClose();
    navigateTo(Redirect.WALLET_SCREEN, { source });
  };

  return (
    <TavunBottomSheet modalVisible hideModal={onClose} height={330} needsKeyboardAvoidView={false}>
      <SheetBody title={title}>
        <Text style={styles.subtitle}>{subtitle}</Text>
        <View style={styles.card}>
          <CurrencyIcon currency="coin" size={24} />
          <Text style={[styles.figure, styles.coins]}>{coins} Coins</Text>
          {amount !== undefined && <Text style={styles.figure}>{getCurrencySymbol(currency) + amount}</Text>}
        </View>
        <ThemedButton title={Strings.VIEW_MORE_PLANS} onPress={openWallet} />
      </SheetBody>
    </TavunBottomSheet>
  );
}

const styles = StyleSheet.create({
  subtitle: { ...typography.body2, marginTop: -12, color: colors.whiteOpacity.white80, textAlign: 'center' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 16,
    borderRadius: 16,
    backgroundColor: colors.whiteOpacity.white10,
  },
  figure: { ...typography.label1P, color: colors.base.white },
  coins: { flex: 1 },
});
