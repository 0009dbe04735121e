import { useEffect, useRef, type RefObject } from 'react';
import { useSheetHost } from './contexts';

/** Lets the back key dismiss an open sheet, and nothing else. Call `onChange` with every new index of the sheet. */
export function useBottomSheetBackHandler(sheet: RefObject<{ dismiss: () => void } | null>, enabled = true) {
  const { onBackPress } = useSheetHost();
  const unsubscribe = useRef<(() => void) | null>(null);
  useEffect(() => () => unsubscribe.current?.(), []);

  const dismiss = () => {
    sheet.current?.dismiss();
    return true;
  };

  return {
    onChange: (index: number) => {
      unsubscribe.current?.();
      unsubscribe.current = enabled && index >= 0 ? onBackPress(dismiss) : null;
    },
  };
}
