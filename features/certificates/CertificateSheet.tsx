import { CertificateThemeProvider } from '@/libs/experts-certificates/theme';
import { PartsProvider } from '@/libs/ui-kit/parts';
import { parts } from '@/ui/parts';
import { TavunBottomSheet, type TavunBottomSheetProps } from '@/ui/TavunBottomSheet';
import { certificateTheme } from '@/ui/theme/certificateTheme';

/** The app's sheet, around one of the certificates library's bodies. */
export function CertificateSheet({ children, ...sheet }: TavunBottomSheetProps) {
  return (
    <TavunBottomSheet {...sheet}>
      <PartsProvider parts={parts}>
        <CertificateThemeProvider theme={certificateTheme}>{children}</CertificateThemeProvider>
      </PartsProvider>
    </TavunBottomSheet>
  );
}
