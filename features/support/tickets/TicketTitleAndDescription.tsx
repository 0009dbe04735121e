import { StyleSheet, Text, View } from 'react-native';
import { Strings } from '@/constants/strings';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';

interface TicketTitleAndDescriptionProps {
  title: string | null | undefined;
  description: string | null | undefined;
  /** No card stands right above it. */
  isRoundedTop?: boolean;
}

/** What the ticket is about. It continues the card of its session or payment. */
export function TicketTitleAndDescription({
  title,
  description,
  isRoundedTop = false,
}: TicketTitleAndDescriptionProps) {
  return (
    <View style={[styles.card, isRoundedTop && styles.roundedTop]}>
      {!isRoundedTop && <View style={styles.line} />}
      <View>
        <Text style={styles.label}>{Strings.ISSUE}</Text>
        <Text style={styles.value}>{title}</Text>
      </View>
      <View>
        <Text style={styles.label}>{Strings.DESCRIPTION}</Text>
        <Text style={styles.value}>{description}</Text>
      </View>
    </View>
  );
}

const { whiteOpacity } = theme.colors;

const styles = StyleSheet.create({
  card: {
    gap: 12,
    padding: 16,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: whiteOpacity.cards,
  },
  roundedTop: { borderTopLeftRadius: 12, borderTopRightRadius: 12 },
  line: {
    position: 'absolute',
    top: 0,
    left: '2.5%',
    width: '95%',
    height: 1,
    backgroundColor: whiteOpacity.bordersAndButtons,
  },
  label: { ...typography.label3, color: whiteOpacity.placeholderText },
  value: { ...typography.body2, color: whiteOpacity.body },
});
