import { StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import type { Interest } from '@/core/models/user';
import { pressOnSpace } from '@/libs/ui-kit/pressOnSpace';
import { Ripple } from './Ripple';

interface InterestChipProps {
  interest: Interest;
  /** Without it, the chip is only read. */
  onSelect?: (interest: Interest) => void;
  isSelected?: boolean;
  isDisabled?: boolean;
  selectedNameStyle?: StyleProp<TextStyle>;
}

export function InterestChip({
  interest,
  onSelect,
  isSelected = false,
  isDisabled = false,
  selectedNameStyle,
}: InterestChipProps) {
  const look = [styles.chip, isSelected && styles.selected, isDisabled && styles.disabled];
  const name = (
    <Text
      style={[
        styles.name,
        isSelected && [styles.selectedName, selectedNameStyle],
        isDisabled && styles.disabledName,
      ]}
    >
      {interest.name}
    </Text>
  );
  if (!onSelect) return <View style={look}>{name}</View>;
  return (
    <Ripple
      role="checkbox"
      aria-checked={isSelected}
      disabled={isDisabled}
      style={look}
      onPress={() => onSelect(interest)}
      {...(!isDisabled && pressOnSpace(() => onSelect(interest)))}
    >
      {name}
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
