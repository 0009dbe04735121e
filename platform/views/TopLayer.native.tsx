import { useId, useLayoutEffect, type PropsWithChildren, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AboveRoutes } from './AboveRoutes';
import { lendToFrontWindow, useHasOpenWindow } from './modalWindows';

/** Fills the window, above open sheets and modals. Touches pass through it. */
export function TopLayer({ children }: PropsWithChildren): ReactNode {
  const layer = <View style={styles.layer}>{children}</View>;
  return <InFrontWindow>{layer}</InFrontWindow>;
}

/** Apart, so that the layer stays the same element when a window opens or closes: each new one is lent anew. */
function InFrontWindow({ children }: PropsWithChildren) {
  const id = useId();
  useLayoutEffect(() => lendToFrontWindow(id, children), [id, children]);
  return useHasOpenWindow() ? null : <AboveRoutes>{children}</AboveRoutes>;
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, pointerEvents: 'none' },
});
