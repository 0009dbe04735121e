import { StyleSheet, Text, View } from 'react-native';
import { Strings } from '../strings';
import { useLanguageTheme } from '../theme';
import type { RetryAction } from '../types';
import { CTAButton } from './CTAButton';

export function EmptyState({
  message = Strings.NO_LANGUAGES,
  retry,
}: {
  message?: string;
  retry?: RetryAction;
}) {
  const { styles } = useLanguageTheme().theme;
  return (
    <View style={styles.emptyContainer}>
      <Text style={styles.emptyText}>{message}</Text>
      {retry && (
        <View style={own.retry}>
          <CTAButton isEnabled buttonText={retry.title} onPress={retry.onPress} />
        </View>
      )}
    </View>
  );
}

const own = StyleSheet.create({ retry: { minWidth: 160, marginTop: 24 } });
