import { useId, useLayoutEffect, type PropsWithChildren, type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { lendToFrontWindow, useHasOpenWindow } from './modalWindows';

/** Fills the window, above open sheets and modals. Touches pass through it. */
export function TopLayer({ children }: PropsWithChildren): ReactNode {
  const layer = <View style={styles.layer}>{children}</View>;
  return <InFrontWindow>{layer}</InFrontWindow>;
}

function InFrontWindow({ children }: PropsWithChildren) {
  const id = useId();
  useLayoutEffect(() => lendToFrontWindow(id, children), [id, children]);
  if (useHasOpenWindow()) return null;
  if (Platform.OS !== 'ios') return children;
  // Above routes that are presented as modals.
  return <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>{children}</FullWindowOverlay>;
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, pointerEvents: 'none' },
});
