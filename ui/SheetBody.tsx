import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/constants/colors';
import { typography } from '@/constants/typography';
import { SpokenHeading } from '@/libs/SpokenHeading';
import { BottomSheetScrollView } from '@/libs/ui-kit/sheet/content';
import { balanced } from './balanced';
import { SheetHandle } from './SheetHandle';

interface SheetBodyProps {
  title: string | undefined;
  /** Stands above the title. */
  picture?: ReactNode;
  children?: ReactNode;
}

/** The usual inside of a `TavunBottomSheet`: a drag handle, then a column under a centred title, which scrolls if it must. */
export function SheetBody({ title, picture, children }: SheetBodyProps) {
  return (
    <View style={styles.body}>
      <SheetHandle marginVertical={0} />
      <BottomSheetScrollView contentContainerStyle={styles.column}>
        {picture && <View style={styles.picture}>{picture}</View>}
        <SpokenHeading {...balanced} style={styles.title}>
          {title}
        </SpokenHeading>
        {children}
      </BottomSheetScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, paddingTop: 16 },
  column: { flexGrow: 1, justifyContent: 'center', gap: 20, paddingHorizontal: 16, paddingBottom: 24 },
  picture: { alignSelf: 'center' },
  title: { ...typography.title1, color: colors.base.white, textAlign: 'center' },
});
