import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { Strings } from '@/constants/strings';
import { typography } from '@/constants/typography';
import { Ripple } from '@/ui/Ripple';

interface UsernameSuggestionsProps {
  suggestions: string[];
  onSelectSuggestion: (name: string) => void;
  borderless?: boolean;
}

export function UsernameSuggestions({
  suggestions,
  onSelectSuggestion,
  borderless = false,
}: UsernameSuggestionsProps) {
  return (
    <View role="group" aria-label={Strings.USERNAME_SUGGESTIONS_TRY_LABEL} style={styles.block}>
      <Text style={styles.label}>{Strings.USERNAME_SUGGESTIONS_TRY_LABEL}</Text>
      <View style={styles.chips}>
        {suggestions.map((name) => (
          <Ripple
            key={name}
            style={[styles.chip, !borderless && styles.bordered]}
            onPress={() => onSelectSuggestion(name)}
          >
            <Text style={styles.name}>{name}</Text>
          </Ripple>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 8, marginTop: 4 },
  label: { ...typography.label3, paddingHorizontal: 4, color: colors.whiteOpacity.white80 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 24,
    backgroundColor: colors.whiteOpacity.white10,
  },
  bordered: { borderWidth: 1, borderColor: colors.whiteOpacity.white20 },
  name: { ...typography.label2, color: colors.base.white },
});
