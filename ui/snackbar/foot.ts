import { use, useEffect } from 'react';
import { initialWindowMetrics, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { createStore, useStore } from 'zustand';
import { useKeyboardState } from '../useKeyboardState';

/** Most screens have a tab bar or a button at their foot, which a notice leaves free. */
const USUAL_FOOT = 80;
const ABOVE_KEYBOARD = 32;
const GAP = 12;

const tallFoot = createStore(() => ({ height: 0 }));

/** For what stands higher at a screen's foot, the safe area included. */
export function useTallFoot(height: number): void {
  useEffect(() => {
    tallFoot.setState({ height });
    return () => tallFoot.setState({ height: 0 });
  }, [height]);
}

/** Where a notice stands, from the window's lower edge. `offset` is its distance from the keyboard or the safe area. */
export function useNoticeBottom(offset = 0): number {
  const { height } = useStore(tallFoot);
  const keyboard = useKeyboardState();
  // The app-wide bars stand outside the safe-area provider.
  const insets = use(SafeAreaInsetsContext) ?? initialWindowMetrics?.insets;
  if (keyboard.isOpen) return keyboard.height + (offset || ABOVE_KEYBOARD);
  const safeBottom = insets?.bottom ?? 0;
  return offset ? safeBottom + offset : Math.max(safeBottom + USUAL_FOOT, height + GAP);
}
