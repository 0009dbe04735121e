import { useId, useLayoutEffect, type PropsWithChildren, type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { lendToFrontWindow, useHasOpenWindow } from './modalWindows';

/** Fills the window, above open sheets and modals. Touches pass through it. */
export function TopLayer({ children }: PropsWithChildren): ReactNode {
  const layer = <View style={styles.layer}>{children}</View>;
  return Platform.OS === 'ios' ? (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>{layer}</FullWindowOverlay>
  ) : (
    <InFrontWindow>{layer}</InFrontWindow>
  );
}

function InFrontWindow({ children }: PropsWithChildren) {
  const id = useId();
  useLayoutEffect(() => lendToFrontWindow(id, children), [id, children]);
  return useHasOpenWindow() ? null : children;
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, pointerEvents: 'none' },
});
