import { ActivityIndicator, View } from 'react-native';
import { Strings } from '../strings';
import { useLanguageTheme } from '../theme';

export function LoadingState() {
  const { styles, colors } = useLanguageTheme().theme;
  return (
    <View style={styles.loadingContainer}>
      <ActivityIndicator aria-label={Strings.LOADING} size="large" color={colors.text.primary} />
    </View>
  );
}
