import { Pressable, StyleSheet, Text } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';

interface HostInterestChipProps {
  interest: string;
  onSelect?: (interest: string) => void;
  isSelected?: boolean;
  isDisabled?: boolean;
}

export function HostInterestChip({
  interest,
  onSelect,
  isSelected = false,
  isDisabled = false,
}: HostInterestChipProps) {
  const chip = (
    <Text style={[styles.chip, isSelected && styles.selected, isDisabled && styles.disabled]}>
      {interest}
    </Text>
  );
  if (isDisabled || !onSelect) return chip;
  return (
    <Pressable role="button" aria-selected={isSelected} onPress={() => onSelect(interest)}>
      {chip}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    ...typography.label3,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderWidth: 1,
    borderColor: colors.whiteOpacity.white20,
    borderRadius: 13,
    color: colors.base.white,
  },
  selected: { backgroundColor: colors.base.white, color: colors.base.black100 },
  disabled: { color: colors.whiteOpacity.white60 },
});
