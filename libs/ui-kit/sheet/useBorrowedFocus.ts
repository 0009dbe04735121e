import { useEffect, useRef } from 'react';
import { Platform, type View } from 'react-native';
import { nameByHeading } from './nameByHeading';

/**
 * For the view of a dialog. In a browser, moves the keyboard's focus there, and back when it goes away; its heading
 * becomes its name.
 */
export function useBorrowedFocus() {
  const view = useRef<View>(null);
  useEffect(() => {
    if (Platform.OS !== 'web') return undefined;
    const lender = document.activeElement as HTMLElement | null;
    view.current?.focus();
    return () => lender?.focus({ preventScroll: true });
  }, []);
  // After each drawing, as the heading may come late.
  useEffect(() => {
    if (Platform.OS === 'web') nameByHeading(view.current as unknown as Element | null);
  });
  return view;
}
