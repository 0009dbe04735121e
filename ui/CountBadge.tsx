import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';

/** On the corner of a tab that has news; none for 0. The tab's label tells the count to people who listen. */
export function CountBadge({ count }: { count: number }) {
  if (count <= 0) return null;
  return (
    <View aria-hidden style={styles.badge}>
      <Text style={styles.count}>{count}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -6,
    right: -6,
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 18,
    height: 18,
    paddingHorizontal: 4,
    borderRadius: 9,
    backgroundColor: colors.error.light400,
    pointerEvents: 'none',
  },
  count: { ...typography.label3P, color: colors.base.white },
});
