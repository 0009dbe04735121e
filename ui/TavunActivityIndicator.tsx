import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { fontStyles } from '@/constants/fontStyles';
import { theme } from '@/constants/theme';

interface TavunActivityIndicatorProps {
  isLoading?: boolean;
  message?: string;
}

/** A `Spinner` that says what one waits for. */
export function TavunActivityIndicator({ isLoading, message = 'Loading...' }: TavunActivityIndicatorProps) {
  if (!isLoading) return null;
  return (
    <View style={styles.space}>
      <ActivityIndicator aria-label={message} size="large" color={theme.colors.base.white} />
      <Text style={styles.message}>{message}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  space: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 20, borderRadius: 10 },
  message: {
    ...fontStyles.label2,
    minHeight: fontStyles.label2.lineHeight,
    marginTop: 10,
    textAlign: 'center',
    color: theme.colors.whiteOpacity.body,
  },
});
