import { Fragment, useLayoutEffect, useMemo, useRef, useState, type ReactNode } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { SheetHostContext, type HostedSheet, type OnBackPress } from './contexts';

interface BottomSheetModalProviderProps {
  onBackPress: OnBackPress;
  /** How much of the window's bottom the keyboard covers. Sheets stay above it. */
  keyboardHeight: number;
  children?: ReactNode;
}

/** Draws the open sheets above its children. Their content sees the contexts around this provider. */
export function BottomSheetModalProvider({
  onBackPress,
  keyboardHeight,
  children,
}: BottomSheetModalProviderProps) {
  const [sheets, setSheets] = useState<HostedSheet[]>([]);
  const shown = useRef(sheets);
  useLayoutEffect(() => void (shown.current = sheets), [sheets]);
  const [registry] = useState(() => ({
    show: (sheet: HostedSheet) =>
      setSheets((open) =>
        open.some(({ id }) => id === sheet.id)
          ? open.map((other) => (other.id === sheet.id ? sheet : other))
          : [...open, sheet],
      ),
    remove: (id: string) => setSheets((open) => open.filter((sheet) => sheet.id !== id)),
    dismiss: () => shown.current.at(-1)?.dismiss(),
    dismissAll: () => shown.current.forEach((sheet) => sheet.dismiss()),
  }));
  // Kept the same on purpose: a new host would redraw every sheet's owner, which shows its sheet again, without end.
  const host = useMemo(() => ({ ...registry, onBackPress }), [registry, onBackPress]);
  const isCovered = sheets.length > 0;

  return (
    <SheetHostContext value={host}>
      {/* Never flattened away: Android would move the screens to another parent when a sheet opens. */}
      <View collapsable={false} aria-hidden={isCovered} style={styles.screens}>
        {children}
      </View>
      {isCovered && (
        <View style={[styles.layer, clipped, { bottom: keyboardHeight }]}>
          {sheets.map(({ id, view }) => (
            <Fragment key={id}>{view}</Fragment>
          ))}
        </View>
      )}
    </SheetHostContext>
  );
}

// A browser scrolls a `hidden` box to a field that takes the focus while its sheet is still sliding in.
const clipped = { overflow: Platform.OS === 'web' ? 'clip' : 'hidden' } as ViewStyle;

const styles = StyleSheet.create({
  screens: { flex: 1 },
  layer: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
});
