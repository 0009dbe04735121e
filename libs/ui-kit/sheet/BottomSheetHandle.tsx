import { StyleSheet, Text, View } from 'react-native';
import type { UiKitTheme } from '../theme';

export function BottomSheetHandle({ title, theme }: { title?: string; theme: UiKitTheme }) {
  return (
    <View style={[styles.handle, theme.styles?.handle]}>
      <View style={[styles.bar, { backgroundColor: theme.colors.handle }]} />
      {title ? (
        <Text role="heading" style={[styles.title, { color: theme.colors.text }]}>
          {title}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  handle: { alignItems: 'center', paddingVertical: 16 },
  bar: { width: 48, height: 4, marginBottom: 8, borderRadius: 2 },
  title: { textAlign: 'center', fontSize: 18, fontWeight: '600' },
});
