import { StyleSheet, Text, View, type ViewProps } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';

/** The pill that names a day, between the messages and floating above them. */
export function DateLabel({ text, style, ...view }: ViewProps & { text: string }) {
  return (
    <View {...view} style={[styles.pill, style]}>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    justifyContent: 'center',
    height: 24,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: colors.base.black100,
  },
  text: { ...typography.label3P, color: colors.whiteOpacity.white70 },
});
