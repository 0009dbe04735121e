import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View, type TextStyle } from 'react-native';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';
import { CurrencyIcon } from '../wallet/CurrencyIcon';
import { returnTicketStatusAndColor } from './ticketStatus';
import type { TicketDetail } from './types';

/** Small texts and glyphs side by side. */
export const InfoLine = ({ children }: PropsWithChildren) => <View style={styles.line}>{children}</View>;

export function InfoText({ children, color }: { children: string; color?: TextStyle['color'] }) {
  return <Text style={[styles.text, color !== undefined && { color }]}>{children}</Text>;
}

export const Coins = ({ count }: { count: number }) => (
  <View style={styles.coins}>
    <CurrencyIcon currency="coin" size={14} />
    <InfoText color={theme.colors.base.white}>{String(count)}</InfoText>
  </View>
);

/** A bullet, and how the ticket stands. */
export function TicketNote({ status }: TicketDetail) {
  const { text, color } = returnTicketStatusAndColor(status);
  return (
    <>
      <InfoText>•</InfoText>
      <InfoText color={color}>{text}</InfoText>
    </>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 4 },
  text: { ...typography.label3, color: theme.colors.whiteOpacity.body },
  coins: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
