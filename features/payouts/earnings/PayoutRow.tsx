import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { Strings } from '@/constants/strings';
import { typography } from '@/constants/typography';
import { textOf } from '@/core/utils/values';
import { memo } from '@/libs/ui-kit/memo';
import { formatDayAtTime } from '@/ui/dates';
import { UNKNOWN_BALANCE } from '../../wallet/UserWalletBalance';
import { listStyles } from '../PagedList';
import type { WithdrawalHistoryItem } from '../payoutHistory';
import { payoutStatus } from './payoutStatus';

export const PayoutRow = memo(function PayoutRow({ payout }: { payout: WithdrawalHistoryItem }) {
  const { label, color } = payoutStatus(payout.status);
  return (
    <View accessible testID="payout" style={listStyles.row}>
      <View style={styles.column}>
        <Text style={styles.title}>{formatDayAtTime(payout.initiated_at)}</Text>
        <Text style={styles.account}>{textOf(payout.account)}</Text>
        <Text style={styles.transaction}>
          {Strings.TRANSACTION_ID}
          {textOf(payout.transaction_id)}
        </Text>
      </View>
      <View style={styles.right}>
        <Text style={styles.title}>{`₹ ${textOf(payout.amount) ?? UNKNOWN_BALANCE}`}</Text>
        <Text style={[styles.status, { color }]}>{label}</Text>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  column: { flex: 1, gap: 4 },
  right: { alignItems: 'flex-end', gap: 4 },
  title: { ...typography.title4, color: colors.base.white },
  account: { ...typography.body3, color: colors.whiteOpacity.white70 },
  transaction: { ...typography.body3, color: colors.whiteOpacity.white50 },
  status: typography.label3P,
});
