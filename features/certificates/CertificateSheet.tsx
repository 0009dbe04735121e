import { CertificateThemeProvider } from '@/libs/experts-certificates/theme';
import { useSpoken } from '@/platform/views/useSpoken';
import { TavunBottomSheet, type TavunBottomSheetProps } from '@/ui/TavunBottomSheet';
import { certificateTheme } from '@/ui/theme/certificateTheme';

interface CertificateSheetProps extends TavunBottomSheetProps {
  /** The body's own, which screen readers say as the sheet opens. */
  heading: string | undefined;
}

/** The app's sheet, around one of the certificates library's bodies. */
export function CertificateSheet({ heading, children, ...sheet }: CertificateSheetProps) {
  useSpoken(sheet.modalVisible && heading);
  return (
    <TavunBottomSheet {...sheet}>
      <CertificateThemeProvider theme={certificateTheme}>{children}</CertificateThemeProvider>
    </TavunBottomSheet>
  );
}
