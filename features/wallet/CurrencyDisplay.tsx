import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { fontStyles } from '@/constants/fontStyles';
import { CurrencyIcon } from './CurrencyIcon';

interface CurrencyDisplayProps {
  leftValue: number | string;
  rightValue: number | string;
}

/** So many coins equal so many diamonds. */
export function CurrencyDisplay({ leftValue, rightValue }: CurrencyDisplayProps) {
  return (
    <View accessible role="img" aria-label={`${leftValue} coins = ${rightValue} diamonds`} style={styles.row}>
      <Text style={styles.value}>{leftValue}</Text>
      <CurrencyIcon currency="coin" />
      <Text style={styles.equals}>=</Text>
      <Text style={styles.value}>{rightValue}</Text>
      <CurrencyIcon currency="diamond" />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  value: { ...fontStyles.label2P, color: colors.base.white },
  equals: { ...fontStyles.body2, marginHorizontal: 2, color: colors.base.white },
});
