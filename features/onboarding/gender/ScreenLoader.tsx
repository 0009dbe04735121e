import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/constants/colors';

/** A spinner above the whole screen. */
export function ScreenLoader({ active }: { active: boolean }) {
  const insets = useSafeAreaInsets();
  if (!active) return null;
  return (
    <View style={[styles.overlay, { paddingBottom: insets.bottom }]}>
      <ActivityIndicator aria-label="Loading" size="large" color={colors.base.white} />
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: { position: 'absolute', inset: 0, zIndex: 1, alignItems: 'center', justifyContent: 'center' },
});
