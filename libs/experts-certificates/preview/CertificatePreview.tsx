import { CertificateThemeProvider, type CertificateTheme } from '../theme';
import { CertificatePreviewScreen, type CertificatePreviewScreenProps } from './CertificatePreviewScreen';

/** A whole screen for one certificate's file. */
export function CertificatePreview({
  theme,
  ...screen
}: CertificatePreviewScreenProps & { theme: CertificateTheme }) {
  return (
    <CertificateThemeProvider theme={theme}>
      <CertificatePreviewScreen {...screen} />
    </CertificateThemeProvider>
  );
}
