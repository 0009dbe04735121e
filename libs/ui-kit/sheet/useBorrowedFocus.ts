import { useEffect, useRef } from 'react';
import { Platform, type View } from 'react-native';

/** In a browser, moves the keyboard's focus to the view that gets this ref, and back when that view goes away. */
export function useBorrowedFocus() {
  const view = useRef<View>(null);
  useEffect(() => {
    if (Platform.OS !== 'web') return undefined;
    const lender = document.activeElement as HTMLElement | null;
    view.current?.focus();
    return () => lender?.focus({ preventScroll: true });
  }, []);
  return view;
}
