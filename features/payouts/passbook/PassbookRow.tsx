import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { TransactionType } from '@/constants/enums';
import { typography } from '@/constants/typography';
import { numberOf, textOf } from '@/core/utils/values';
import { memo } from '@/libs/ui-kit/memo';
import { CurrencyIcon } from '../../wallet/CurrencyIcon';
import { inWords } from '../../wallet/prices';
import { UNKNOWN_BALANCE } from '../../wallet/UserWalletBalance';
import { listStyles } from '../PagedList';
import { EntryIcon } from './EntryIcon';
import { describeEntry, type PassbookEntry } from './passbookEntry';

interface PassbookRowProps {
  entry: PassbookEntry;
  /** Hosts read rupees, everybody else coins. */
  isHost: boolean;
}

export const PassbookRow = memo(function PassbookRow({ entry, isHost }: PassbookRowProps) {
  const { subtitle, facts } = describeEntry(entry);
  const diamonds = numberOf(entry.details?.diamonds);
  const isCredit = entry.transaction_type === TransactionType.CREDIT;
  const amount = textOf(isHost ? entry.amount : entry.coins) ?? UNKNOWN_BALANCE;
  const rupees = isHost ? `₹${amount}` : undefined;

  return (
    <View accessible testID="passbook-entry" style={listStyles.row}>
      <View style={styles.tile}>
        <EntryIcon {...entry} />
      </View>
      <View style={styles.column}>
        <Text numberOfLines={2} style={styles.title}>
          {textOf(entry.title)}
        </Text>
        {(diamonds !== undefined || subtitle !== '') && (
          <View style={styles.subline}>
            {diamonds !== undefined && (
              <>
                <Text
                  aria-label={inWords(diamonds, 'diamond')}
                  style={styles.subtitle}
                >{`${diamonds} `}</Text>
                <CurrencyIcon currency="diamond" size={12} />
                {subtitle !== '' && <Text style={styles.subtitle}>{'  • '}</Text>}
              </>
            )}
            <Text style={[styles.subtitle, styles.dates]}>{subtitle}</Text>
          </View>
        )}
        {facts.map(({ label, value }) => (
          <Text key={label} style={styles.subtitle}>
            <Text style={label.startsWith('Reason') && styles.strong}>{label}</Text>
            {value}
          </Text>
        ))}
      </View>
      <View style={styles.amount}>
        <Text
          aria-label={`${isCredit ? 'plus' : 'minus'} ${rupees ?? inWords(amount, 'coin')}`}
          style={[styles.title, !isCredit && styles.debit]}
        >
          {`${isCredit ? '+' : '-'} ${rupees ?? amount}`}
        </Text>
        {!isHost && <CurrencyIcon currency="coin" size={16} />}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: colors.whiteOpacity.white10,
  },
  column: { flex: 1, gap: 2 },
  title: { ...typography.title4, color: colors.base.white },
  subline: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  subtitle: { ...typography.body3, color: colors.whiteOpacity.white60 },
  dates: { flexShrink: 1 },
  strong: { fontFamily: typography.label3P.fontFamily },
  amount: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 4 },
  debit: { color: colors.error.light400 },
});
