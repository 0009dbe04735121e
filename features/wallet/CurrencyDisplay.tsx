import { StyleSheet, Text, View } from 'react-native';
import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { colors } from '@/constants/colors';
import { fontStyles } from '@/constants/fontStyles';
import { CurrencyIcon } from './CurrencyIcon';
import { inWords } from './prices';

interface CurrencyDisplayProps {
  leftValue: number;
  rightValue: number;
  textStyle?: StyleProp<TextStyle>;
  /** For both pictures. */
  coinStyle?: StyleProp<ImageStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  equalSignStyle?: StyleProp<TextStyle>;
}

/** How many coins equal how many diamonds. */
export function CurrencyDisplay({
  leftValue,
  rightValue,
  textStyle,
  coinStyle,
  containerStyle,
  equalSignStyle,
}: CurrencyDisplayProps) {
  return (
    <View
      accessible
      role="img"
      aria-label={`${inWords(leftValue, 'coin')} = ${inWords(rightValue, 'diamond')}`}
      style={[styles.row, containerStyle]}
    >
      <Text style={[styles.value, textStyle]}>{leftValue}</Text>
      <CurrencyIcon currency="coin" style={coinStyle} />
      <Text style={[styles.equals, equalSignStyle]}>=</Text>
      <Text style={[styles.value, textStyle]}>{rightValue}</Text>
      <CurrencyIcon currency="diamond" style={coinStyle} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  value: { ...fontStyles.label2P, color: colors.base.white },
  equals: { ...fontStyles.body2, marginHorizontal: 2, color: colors.base.white },
});
