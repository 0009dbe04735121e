import { StyleSheet, Text } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import type { Interest } from '@/core/models/user';
import { pressOnSpace } from '@/libs/ui-kit/pressOnSpace';
import { Ripple } from '@/ui/Ripple';

interface InterestChipProps {
  interest: Interest;
  onSelect: (interest: Interest) => void;
  isSelected?: boolean;
  isDisabled?: boolean;
}

export function InterestChip({
  interest,
  onSelect,
  isSelected = false,
  isDisabled = false,
}: InterestChipProps) {
  return (
    <Ripple
      role="checkbox"
      aria-checked={isSelected}
      disabled={isDisabled}
      style={[styles.chip, isSelected && styles.selected, isDisabled && styles.disabled]}
      onPress={() => onSelect(interest)}
      {...(!isDisabled && pressOnSpace(() => onSelect(interest)))}
    >
      <Text style={[styles.name, isSelected && styles.selectedName, isDisabled && styles.disabledName]}>
        {interest.name}
      </Text>
    </Ripple>
  );
}

const styles = StyleSheet.create({
  chip: {
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 24,
    borderWidth: 1,
    borderColor: colors.whiteOpacity.white20,
    backgroundColor: colors.whiteOpacity.white5,
  },
  selected: { backgroundColor: colors.base.white },
  disabled: { borderWidth: 0, paddingHorizontal: 17, paddingVertical: 9 },
  name: { ...typography.label2, color: colors.base.white },
  selectedName: { color: colors.base.black100 },
  disabledName: { color: colors.whiteOpacity.white40 },
});
