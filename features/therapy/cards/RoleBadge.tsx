import { StyleSheet, Text, View } from 'react-native';
import { borderRadius, colors, spacing, typography } from '@/constants/tokens';
import { RemoteImage } from '@/platform/views/RemoteImage';
import { scaled } from '../look';
import type { TherapistCardItem } from '../therapistRecords';

/** A therapist's designation, for laying over their portrait. */
export function RoleBadge({ item }: { item: TherapistCardItem }) {
  return (
    <View style={styles.badge}>
      {item.designationImageUrl !== '' && <RemoteImage uri={item.designationImageUrl} style={styles.icon} />}
      <Text numberOfLines={2} style={styles.label}>
        {item.roleLabel}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: spacing.sm,
    paddingVertical: 6,
    borderRadius: borderRadius.md,
    backgroundColor: colors.blackOpacity.overlay,
  },
  icon: { width: scaled(16), height: scaled(16) },
  label: { ...typography.label3, flexShrink: 1, color: colors.base.white },
});
