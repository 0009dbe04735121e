import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, Text, View, type TextStyle } from 'react-native';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';
import { CurrencyIcon } from '../wallet/CurrencyIcon';
import { inWords } from '../wallet/prices';
import type { TicketDetail } from './items';
import { returnTicketStatusAndColor } from './ticketStatus';

/** Small texts and glyphs side by side. The space between them belongs to the bullets. */
export const InfoLine = ({ children }: PropsWithChildren) => <View style={styles.line}>{children}</View>;

interface InfoTextProps {
  children: string;
  /** Before the text. */
  glyph?: ReactNode;
  color?: TextStyle['color'];
  /** For people who listen to the screen, in place of the text. */
  'aria-label'?: string;
}

export function InfoText({
  children,
  glyph,
  color = theme.colors.whiteOpacity.body,
  'aria-label': label,
}: InfoTextProps) {
  const text = (
    <Text aria-label={label} style={[styles.text, { color }]}>
      {children}
    </Text>
  );
  if (!glyph) return text;
  return (
    <View style={styles.pair}>
      {glyph}
      {text}
    </View>
  );
}

export const Bullet = () => <InfoText> • </InfoText>;

export const Coins = ({ count }: { count: number }) => (
  <InfoText
    aria-label={inWords(count, 'coin')}
    glyph={<CurrencyIcon currency="coin" size={14} />}
    color={theme.colors.base.white}
  >
    {String(count)}
  </InfoText>
);

/** How the ticket stands. */
export function TicketNote({ status }: TicketDetail) {
  const { text, color } = returnTicketStatusAndColor(status);
  return (
    <>
      <Bullet />
      <InfoText color={color}>{text}</InfoText>
    </>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  pair: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: typography.label3,
});
