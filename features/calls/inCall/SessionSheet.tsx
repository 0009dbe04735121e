import type { ReactNode } from 'react';
import { borderRadius, colors, spacing } from '@/constants/tokens';
import { BottomSheetModal } from '@/libs/ui-kit/sheet/BottomSheetModal';
import type { useModal } from '@/libs/ui-kit/sheet/useModal';
import { createTheme, tavunDefaultTheme } from '@/libs/ui-kit/theme';

const therapistSessionSheetTheme = createTheme(tavunDefaultTheme, {
  colors: {
    background: colors.base.black100,
    backdrop: colors.blackOpacity.black75,
    handle: colors.whiteOpacity.borders,
    border: colors.whiteOpacity.bordersAndButtons,
    text: colors.base.white,
  },
  styles: {
    handle: { paddingTop: spacing.sm, paddingBottom: 0 },
    container: { borderTopLeftRadius: borderRadius.xl, borderTopRightRadius: borderRadius.xl },
  },
});

export type SheetControl = ReturnType<typeof useModal>;

/** Every sheet about a therapy session, as tall as its body. The body lives only while the sheet is up. */
export function SessionSheet({ sheet, children }: { sheet: SheetControl; children: ReactNode }) {
  const { ref, onDismiss } = sheet;
  return (
    <BottomSheetModal ref={ref} theme={therapistSessionSheetTheme} enableDynamicSizing onDismiss={onDismiss}>
      {children}
    </BottomSheetModal>
  );
}
