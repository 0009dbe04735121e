import { Children, type PropsWithChildren } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';

export function GallerySection({ title, children }: PropsWithChildren<{ title: string }>) {
  return (
    <View style={styles.section}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

/** Gives each child the same width. */
export function Columns({ children }: PropsWithChildren) {
  return (
    <View style={styles.columns}>
      {Children.map(children, (child) => (
        <View style={styles.column}>{child}</View>
      ))}
    </View>
  );
}

export function Caption({ children }: PropsWithChildren) {
  return <Text style={styles.caption}>{children}</Text>;
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  title: { ...typography.headline3, color: colors.base.white },
  columns: { flexDirection: 'row', gap: 12 },
  column: { flex: 1 },
  caption: { ...typography.body3, color: colors.whiteOpacity.white60 },
});
