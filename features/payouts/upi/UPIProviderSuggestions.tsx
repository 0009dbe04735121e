import { useRef } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import { Ripple } from '@/ui/Ripple';

interface UPIProviderSuggestionsProps {
  /** Each with its "@". */
  suggestions: string[];
  selectedProvider: string | null | undefined;
  onProviderSelect: (provider: string) => void;
}

/** What a UPI address may end in, to be tapped in place of typing it. */
export function UPIProviderSuggestions({
  suggestions,
  selectedProvider,
  onProviderSelect,
}: UPIProviderSuggestionsProps) {
  const row = useRef<ScrollView>(null);
  if (suggestions.length === 0) return null;
  return (
    <ScrollView
      ref={row}
      horizontal
      role="radiogroup"
      aria-label="UPI provider"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="always"
      style={styles.row}
      contentContainerStyle={styles.chips}
    >
      {suggestions.map((provider) => {
        const isSelected = provider === selectedProvider;
        return (
          <Ripple
            key={provider}
            role="radio"
            aria-checked={isSelected}
            style={[styles.chip, isSelected && styles.selected]}
            // Chosen before it was drawn: the row scrolls it into view.
            onLayout={({ nativeEvent: { layout } }) =>
              isSelected && row.current?.scrollTo({ x: layout.x - 16, animated: false })
            }
            onPress={() => onProviderSelect(provider)}
          >
            <Text style={[styles.name, isSelected && styles.selectedName]}>{provider}</Text>
          </Ripple>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // Over the margins of what it stands in, so that no chip is cut off before the edge.
  row: { flexGrow: 0, marginHorizontal: -16 },
  chips: { gap: 8, paddingHorizontal: 16 },
  chip: {
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderWidth: 1,
    borderColor: colors.whiteOpacity.white20,
    borderRadius: 20,
    backgroundColor: colors.whiteOpacity.white5,
  },
  selected: { backgroundColor: colors.base.white },
  name: { ...typography.label2, color: colors.base.white },
  selectedName: { ...typography.label2P, color: colors.base.black },
});
