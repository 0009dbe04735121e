import { ActivityIndicator, StyleSheet } from 'react-native';
import { colors } from '@/constants/colors';

/** Fills the place of what is still on its way. */
export function Spinner({ color = colors.base.white }: { color?: string }) {
  return <ActivityIndicator aria-label="Loading" size="large" color={color} style={styles.place} />;
}

const styles = StyleSheet.create({ place: { flexGrow: 1, padding: 16 } });
