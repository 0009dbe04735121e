import { StyleSheet, Text, View } from 'react-native';
import { borderRadius, colors, spacing, typography } from '@/constants/tokens';

export function TherapistSpecializationChip({ label }: { label: string }) {
  return (
    <View style={styles.chip}>
      <Text style={styles.label}>{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexShrink: 1,
    paddingHorizontal: spacing.s10,
    paddingVertical: spacing.xs,
    borderRadius: borderRadius.md,
    borderWidth: 0.75,
    borderColor: colors.whiteOpacity.inputField,
    backgroundColor: colors.whiteOpacity.cards,
  },
  label: { ...typography.label4, color: colors.base.white },
});
