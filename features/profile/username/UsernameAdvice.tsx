import { StyleSheet, Text, View } from 'react-native';
import { Status, type CodeOf } from '@/constants/enums';
import { theme } from '@/constants/theme';
import { typography } from '@/constants/typography';
import { useSpoken } from '@/platform/views/useSpoken';

interface UsernameAdviceProps {
  status: CodeOf<typeof Status>;
  hint: string;
  rules: string[];
}

/** What stands under the field: the server's rules, or the hint if there are none or something is wrong. */
export function UsernameAdvice({ status, hint, rules }: UsernameAdviceProps) {
  const isError = status === Status.ERROR;
  const lines = isError || rules.length === 0 ? [hint] : rules.map((rule) => `• ${rule}`);
  const spoken = useSpoken(isError && hint);
  return (
    <View {...spoken} style={styles.lines}>
      {lines.map((line) => (
        <Text key={line} style={[styles.line, isError && styles.error]}>
          {line}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 2, paddingHorizontal: 4 },
  line: { ...typography.body3, color: theme.colors.grey.placeholder },
  error: { color: theme.colors.error.light400 },
});
