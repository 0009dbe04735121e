import { StyleSheet, Text, View } from 'react-native';
import { Status } from '@/constants/enums';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import { useSpoken } from '@/platform/views/useSpoken';
import { UsernameInput } from './UsernameInput';
import { UsernameSuggestions } from './UsernameSuggestions';
import type { useUsernameField } from './useUsernameField';

interface UsernameFieldProps {
  field: Omit<ReturnType<typeof useUsernameField>, 'clearVerdict' | 'clearSuggestions'>;
  onType: (text: string) => void;
  onPickSuggestion: (name: string) => void;
}

/** Under the input stand the server's rules, or the hint if there are none or something is wrong; then free names. */
export function UsernameField({ field, onType, onPickSuggestion }: UsernameFieldProps) {
  const { name, status, hint, rules, suggestions, isChecking } = field;
  const isError = status === Status.ERROR;
  const lines = isError || rules.length === 0 ? [hint] : rules.map((rule) => `• ${rule}`);
  const spoken = useSpoken(isError && hint);
  return (
    <>
      <UsernameInput username={name} setUsername={onType} loading={isChecking} status={status} />
      <View {...spoken} style={styles.lines}>
        {lines.map((line) => (
          <Text key={line} style={[styles.line, isError && styles.error]}>
            {line}
          </Text>
        ))}
      </View>
      {suggestions.length > 0 && (
        <UsernameSuggestions suggestions={suggestions} onSelectSuggestion={onPickSuggestion} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 2, paddingHorizontal: 4 },
  line: { ...typography.body3, color: colors.grey.placeholder },
  error: { color: colors.error.light400 },
});
