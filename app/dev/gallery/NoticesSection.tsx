import { Strings } from '@/constants/strings';
import { FAILURE_LOOK, SUCCESS_LOOK } from '@/ui/snackbar/notice';
import { useOverlaySnackbar } from '@/ui/snackbar/useOverlaySnackbar';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import { ThemedButton } from '@/ui/ThemedButton';
import { Columns, GallerySection } from './GallerySection';

export function NoticesSection() {
  const { showSnackbar, hideSnackbar } = useSnackbar();
  const { showOverlaySnackbar } = useOverlaySnackbar();
  return (
    <GallerySection title="Notices">
      <Columns>
        <ThemedButton
          title="Tell of success"
          onPress={() => showSnackbar(Strings.LANGUAGE_UPDATE_SUCCESS, ...SUCCESS_LOOK)}
        />
        <ThemedButton
          title="Tell of failure"
          onPress={() => showSnackbar(Strings.INVALID_OTP_ERROR, ...FAILURE_LOOK)}
        />
      </Columns>
      <Columns>
        <ThemedButton title="Hide the notice" onPress={hideSnackbar} />
        <ThemedButton
          title="Tell above all"
          onPress={() => showOverlaySnackbar(Strings.MAX_ATTACHMENTS(3), ...FAILURE_LOOK)}
        />
      </Columns>
    </GallerySection>
  );
}
