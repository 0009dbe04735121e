import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import { balanced } from './balanced';
import { SheetHandle } from './SheetHandle';

interface SheetBodyProps {
  title: string | undefined;
  /** Stands above the title. */
  picture?: ReactNode;
  children?: ReactNode;
}

/** The usual inside of a `TavunBottomSheet`: a drag handle, then a column under a centred title. */
export function SheetBody({ title, picture, children }: SheetBodyProps) {
  return (
    <View style={styles.body}>
      <SheetHandle marginVertical={0} />
      <View style={styles.column}>
        {picture && <View style={styles.picture}>{picture}</View>}
        <Text {...balanced} role="heading" style={styles.title}>
          {title}
        </Text>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, padding: 16, paddingBottom: 24 },
  column: { flex: 1, justifyContent: 'center', gap: 20 },
  picture: { alignSelf: 'center' },
  title: { ...typography.title1, color: colors.base.white, textAlign: 'center' },
});
