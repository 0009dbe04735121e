import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { Strings } from '@/constants/strings';
import { typography } from '@/constants/typography';
import { formatDateTimeWithSuffix } from '@/ui/dates';
import { DynamicIcon } from '@/ui/DynamicIcon';
import type { ReportOverviewDataItem } from './requests';

interface ActionRowProps {
  action: ReportOverviewDataItem;
  isFirst: boolean;
  isLast: boolean;
}

/** A warning or a ban. Together the rows draw the frame of their list. */
export function ActionRow({ action, isFirst, isLast }: ActionRowProps) {
  const { icon, title, reason, createdAt, expiredAt } = action;
  return (
    <View testID="action" style={[styles.row, isFirst && styles.first, isLast && styles.last]}>
      <View style={styles.heading}>
        <DynamicIcon name={icon} size={16} color={colors.error.light400} />
        {title ? <Text style={styles.title}>{title}</Text> : null}
      </View>
      {createdAt ? (
        <Fact label={Strings.ISSUED} value={formatDateTimeWithSuffix(createdAt) || 'N/A'} />
      ) : null}
      {expiredAt ? <Fact label={Strings.ENDED} value={formatDateTimeWithSuffix(expiredAt)} /> : null}
      {reason ? <Fact label={Strings.REASON} value={reason} /> : null}
    </View>
  );
}

function Fact({ label, value }: { label: string; value: string }) {
  return (
    <Text style={styles.label}>
      {label} <Text style={styles.value}>{value}</Text>
    </Text>
  );
}

const { white5, white10, white60 } = colors.whiteOpacity;

const styles = StyleSheet.create({
  row: {
    gap: 6,
    padding: 16,
    borderWidth: 1,
    borderTopWidth: 0,
    borderColor: white10,
    backgroundColor: white5,
  },
  first: { borderTopWidth: 1, borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  last: { borderBottomLeftRadius: 16, borderBottomRightRadius: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 2 },
  title: { ...typography.label2P, flex: 1, color: colors.error.light400 },
  label: { ...typography.body3, color: white60 },
  value: { color: colors.base.white },
});
