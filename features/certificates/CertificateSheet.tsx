import { CertificateThemeProvider } from '@/libs/experts-certificates/theme';
import { TavunBottomSheet, type TavunBottomSheetProps } from '@/ui/TavunBottomSheet';
import { certificateTheme } from '@/ui/theme/certificateTheme';

/** The app's sheet, around one of the certificates library's bodies. */
export const CertificateSheet = ({ children, ...sheet }: TavunBottomSheetProps) => (
  <TavunBottomSheet {...sheet}>
    <CertificateThemeProvider theme={certificateTheme}>{children}</CertificateThemeProvider>
  </TavunBottomSheet>
);
