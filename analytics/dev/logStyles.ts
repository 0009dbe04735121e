import { Platform, StyleSheet } from 'react-native';
import { theme } from '@/constants/theme';

const { base, grey, error } = theme.colors;

export const logStyles = StyleSheet.create({
  list: { padding: 12, gap: 8 },
  header: { paddingHorizontal: 12, paddingTop: 12, fontSize: 18, fontWeight: '700', color: base.black },
  card: { padding: 10, gap: 4, borderRadius: 6, backgroundColor: grey.divider100 },
  row: { flexDirection: 'row', gap: 6 },
  title: { flexShrink: 1, flexGrow: 1, minWidth: 0, fontSize: 14, fontWeight: '600', color: base.black },
  text: { fontSize: 12, color: base.black },
  code: {
    flexShrink: 1,
    minWidth: 0,
    fontSize: 12,
    fontFamily: Platform.select({ ios: 'Menlo', default: 'monospace' }),
    color: base.black,
  },
  failed: { color: error.light400 },
  empty: { padding: 24, textAlign: 'center', color: base.black },
});
