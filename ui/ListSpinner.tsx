import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '@/constants/colors';

/** Keeps its room while idle: a list whose length changes reports its end anew, and would ask for a failing page for ever. */
export function ListSpinner({ isLoading }: { isLoading: boolean }) {
  return (
    <View style={styles.room}>
      {isLoading && <ActivityIndicator aria-label="Loading" size="large" color={colors.base.white} />}
    </View>
  );
}

const styles = StyleSheet.create({ room: { height: 84, justifyContent: 'center' } });
