import { useEffect, useRef } from 'react';
import { AccessibilityInfo, Platform, type View } from 'react-native';
import { nameByHeading } from './nameByHeading';

/**
 * For a dialog and the panel that comes up in it. In a browser, moves the keyboard's focus to the dialog, and back when it
 * goes away; its heading becomes its name.
 */
export function useBorrowedFocus(hasOpened: boolean) {
  const dialog = useRef<View>(null);
  const panel = useRef<View>(null);
  useEffect(() => {
    if (Platform.OS !== 'web') return undefined;
    const lender = document.activeElement as HTMLElement | null;
    dialog.current?.focus();
    return () => lender?.focus({ preventScroll: true });
  }, []);
  // After each drawing, as the heading may come late.
  useEffect(() => {
    if (Platform.OS === 'web') nameByHeading(dialog.current as unknown as Element | null);
  });
  // On phones a screen reader would stay on the button behind, and press what lies in that place by now.
  useEffect(() => {
    if (hasOpened && Platform.OS !== 'web') AccessibilityInfo.sendAccessibilityEvent(panel.current!, 'focus');
  }, [hasOpened]);
  return { dialog, panel };
}
