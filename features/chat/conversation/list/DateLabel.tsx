import { StyleSheet, Text, View, type ViewProps } from 'react-native';
import { useAsTimePasses } from '@/core/useAsTimePasses';
import { chatTheme } from '../chatTheme';
import { getDayLabel } from '../times';

/** The pill that names a day, between the messages and floating above them. */
export function DateLabel({ time, style, ...view }: ViewProps & { time: string }) {
  const text = useAsTimePasses(() => getDayLabel(time));
  return (
    <View {...view} style={[styles.pill, style]}>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: { ...chatTheme.dateLabel, alignSelf: 'center', justifyContent: 'center', paddingHorizontal: 12 },
  text: chatTheme.dateText,
});
