import { ActivityIndicator, StyleSheet } from 'react-native';
import { colors } from '@/constants/colors';

/** Fills the place of what is still on its way. */
export function Spinner() {
  return (
    <ActivityIndicator aria-label="Loading" size="large" color={colors.base.white} style={styles.place} />
  );
}

const styles = StyleSheet.create({ place: { flexGrow: 1, padding: 16 } });
