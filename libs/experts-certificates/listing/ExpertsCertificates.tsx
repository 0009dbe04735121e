import { CertificateThemeProvider, type CertificateTheme } from '../theme';
import { ExpertsCertificatesScreen, type ExpertsCertificatesScreenProps } from './ExpertsCertificatesScreen';

/** The whole screen of a host's own certificates. It draws `state` and reports taps. */
export function ExpertsCertificates({
  theme,
  ...screen
}: ExpertsCertificatesScreenProps & { theme: CertificateTheme }) {
  return (
    <CertificateThemeProvider theme={theme}>
      <ExpertsCertificatesScreen {...screen} />
    </CertificateThemeProvider>
  );
}
