import { ActivityIndicator, Pressable, Text, View, type ViewStyle } from 'react-native';
import { pressOnSpace } from '../../ui-kit/pressOnSpace';
import { useAppRatingTheme } from '../theme';
import type { RatingReason } from '../transforms';

export interface ReasonChipsProps {
  reasons: RatingReason[];
  selectedReasons: number[];
  onReasonToggle: (id: number) => void;
  isLoading?: boolean;
  /** Of the view that hosts the chips. */
  containerStyles: { loadingContainer?: ViewStyle; reasonsContainer?: ViewStyle };
}

export function ReasonChips({
  reasons,
  selectedReasons,
  onReasonToggle,
  isLoading = false,
  containerStyles,
}: ReasonChipsProps) {
  const { colors, styles } = useAppRatingTheme().theme;
  const chip = styles.reasonChips;

  if (isLoading) {
    return (
      <View style={containerStyles.loadingContainer}>
        <ActivityIndicator size="large" color={colors.icon.primary} />
      </View>
    );
  }
  if (reasons.length === 0) return null;
  return (
    <View style={containerStyles.reasonsContainer}>
      {reasons.map(({ id, label }) => {
        const isSelected = selectedReasons.includes(id);
        const toggle = () => onReasonToggle(id);
        return (
          <Pressable
            key={id}
            role="checkbox"
            aria-label={label}
            aria-checked={isSelected}
            style={({ pressed }) => [
              chip.reasonChip,
              isSelected ? chip.reasonChipSelected : chip.reasonChipUnselected,
              pressed && { opacity: 0.7 },
            ]}
            onPress={toggle}
            {...pressOnSpace(toggle)}
          >
            <Text style={[chip.reasonText, isSelected ? chip.reasonTextSelected : chip.reasonTextUnselected]}>
              {label}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}
