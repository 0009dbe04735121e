import { ActivityIndicator, StyleSheet } from 'react-native';
import { colors } from '@/constants/colors';
import { Layout } from '@/ui/Layout';

/** Fills the place of what is still on its way. */
export function Spinner() {
  return (
    <ActivityIndicator aria-label="Loading" size="large" color={colors.base.white} style={styles.place} />
  );
}

/** Fills the screen, before there is anything to head it with. */
export const SpinnerScreen = () => (
  <Layout>
    <Spinner />
  </Layout>
);

const styles = StyleSheet.create({ place: { flexGrow: 1, padding: 16 } });
