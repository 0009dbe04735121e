import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from '@/constants/colors';
import { Strings } from '@/constants/strings';
import { typography } from '@/constants/typography';
import { CurrencyIcon } from '../../wallet/CurrencyIcon';
import { inWords } from '../../wallet/prices';
import { useChatConfig } from '../ChatContext';

/** What a message costs, once the server has said so. It reads the chat's context itself, so that no list has to. */
export function PriceLine({ style }: { style?: StyleProp<ViewStyle> }) {
  const { config } = useChatConfig();
  const inDiamonds = config.is_dual_currency_enabled;
  const price = inDiamonds ? config.diamonds_per_message : config.coins_per_message;
  if (price == null) return null;
  const currency = inDiamonds ? 'diamond' : 'coin';
  return (
    <View style={[styles.line, style]}>
      <CurrencyIcon currency={currency} size={12} />
      <Text aria-label={`${inWords(price, currency)} a message`} style={styles.price}>
        {inDiamonds ? Strings.DIAMONDS_PER_MSG(price) : Strings.COINS_PER_MSG(price)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  price: { ...typography.label4, color: colors.whiteOpacity.white60 },
});
