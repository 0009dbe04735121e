import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { Redirect } from '@/constants/routes';
import { typography } from '@/constants/typography';
import { navigateTo } from '@/core/navigation/navigationService';
import { Icon } from '@/ui/Icon';
import { Ripple } from '@/ui/Ripple';
import { CurrencyIcon } from '../CurrencyIcon';
import type { Offer } from './offerState';

/** Lies over the foot of a list and leads to the wallet. */
export function StickyOffer({ offer }: { offer: Offer }) {
  return (
    <Ripple
      style={styles.banner}
      onPress={() => navigateTo(Redirect.WALLET_SCREEN, { source: 'discount_offer_sticky_bottom' })}
    >
      <CurrencyIcon currency="coin" size={32} />
      <View style={styles.words}>
        <Text style={styles.title}>{offer.title}</Text>
        <Text style={styles.subtitle}>{offer.subtitle}</Text>
      </View>
      <Icon name="CaretRight" size={20} />
    </Ripple>
  );
}

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    left: 16,
    right: 16,
    bottom: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 16,
    backgroundColor: colors.secondary.secondary500,
  },
  words: { flex: 1 },
  title: { ...typography.label2P, color: colors.base.white },
  subtitle: { ...typography.label3, color: colors.whiteOpacity.white80 },
});
