import type { PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';

export function FormSection({ title, children }: PropsWithChildren<{ title: string }>) {
  return (
    <View style={styles.section}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

/** A grey line under a field. */
export function FormNote({ children, align }: PropsWithChildren<{ align?: 'right' }>) {
  return <Text style={[styles.note, { textAlign: align }]}>{children}</Text>;
}

const styles = StyleSheet.create({
  section: { gap: 8 },
  title: { ...typography.title4, marginBottom: 4, color: colors.base.white },
  note: { ...typography.body3, paddingHorizontal: 4, color: colors.grey.placeholder },
});
