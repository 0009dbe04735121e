import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';

/** In the middle of the place that a list would take. */
export const NothingYet = ({ children }: { children: string }) => (
  <View style={styles.place}>
    <Text style={styles.text}>{children}</Text>
  </View>
);

const styles = StyleSheet.create({
  place: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  text: { ...typography.body2, color: colors.whiteOpacity.white50 },
});
