import { useWindowDimensions } from 'react-native';
import { CertificateThemeProvider } from '@/libs/experts-certificates/theme';
import { PartsProvider } from '@/libs/ui-kit/parts';
import { parts } from '@/ui/parts';
import { TavunBottomSheet, type TavunBottomSheetProps } from '@/ui/TavunBottomSheet';
import { certificateTheme } from '@/ui/theme/certificateTheme';

/** The app's sheet, around one of the certificates library's bodies. With larger letters it needs more height. */
export function CertificateSheet({ children, height, ...sheet }: TavunBottomSheetProps & { height: number }) {
  const window = useWindowDimensions();
  const needed = height * Math.max(1, window.fontScale);
  return (
    <TavunBottomSheet {...sheet} height={Math.min(needed, 0.9 * window.height)}>
      <PartsProvider parts={parts}>
        <CertificateThemeProvider theme={certificateTheme}>{children}</CertificateThemeProvider>
      </PartsProvider>
    </TavunBottomSheet>
  );
}
