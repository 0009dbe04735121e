import { StyleSheet, Text, View, type ViewProps } from 'react-native';
import { chatTheme } from '../chatTheme';

/** The pill that names a day, between the messages and floating above them. */
export function DateLabel({ text, style, ...view }: ViewProps & { text: string }) {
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
