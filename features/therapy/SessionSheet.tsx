import type { ReactNode } from 'react';
import { BottomSheetModal } from '@/libs/ui-kit/sheet/BottomSheetModal';
import type { useModal } from '@/libs/ui-kit/sheet/useModal';
import { therapistSessionSheetTheme } from '../calls/inCall/therapistSessionSheetTheme';

export type SheetControl = ReturnType<typeof useModal>;

/** A sheet in therapy's look, as tall as its body. The body lives only while the sheet is up. */
export function SessionSheet({ sheet, children }: { sheet: SheetControl; children: ReactNode }) {
  const { ref, onDismiss } = sheet;
  return (
    <BottomSheetModal ref={ref} theme={therapistSessionSheetTheme} enableDynamicSizing onDismiss={onDismiss}>
      {children}
    </BottomSheetModal>
  );
}
