import { Strings } from '@/constants/strings';
import { attempt } from '@/core/errors';
import { files } from '@/platform/kits/files';
import { pickers } from '@/platform/kits/pickers';
import { FAILURE_LOOK } from '@/ui/snackbar/notice';
import { useOverlaySnackbar } from '@/ui/snackbar/useOverlaySnackbar';
import type { SupportFormField } from '../form/formFields';
import type { HandleFormChange, SupportFormState } from '../form/useSupportForm';

/** Encoded anew at this quality, a photo is small enough to send. */
const QUALITY = 0.3;
const MEGABYTE = 1_048_576;

interface PickOptions {
  config: SupportFormField['config'];
  formState: SupportFormState;
  handleFormChange: HandleFormChange;
  /** However the pick has ended. */
  onEnd: () => void;
}

/** Adds one picture of the person's choice to the form, within the field's limits. */
export function usePickImage({ config, formState, handleFormChange, onEnd }: PickOptions) {
  const { showOverlaySnackbar } = useOverlaySnackbar();
  const { file_limit: limit, file_size_limit: megabytes } = config;
  const { selectedImages, isImageAttaching } = formState;

  async function pick() {
    const image = await pickers.pickPicture(QUALITY);
    if (!image) return;
    if (limit !== undefined && selectedImages.length >= limit) {
      showOverlaySnackbar(`Maximum of ${limit} images can be uploaded.`, ...FAILURE_LOOK);
      return;
    }
    const size = await files.size(image.uri);
    if (megabytes ? !size || size > megabytes * MEGABYTE : size === null) {
      const reason = megabytes
        ? `Image was greater than ${megabytes}MB. Please try again.`
        : Strings.NETWORK_ERROR;
      showOverlaySnackbar(reason, ...FAILURE_LOOK);
      return;
    }
    handleFormChange('selectedImages', [...selectedImages, image]);
  }

  return async () => {
    if (isImageAttaching) return;
    handleFormChange('isImageAttaching', true);
    await attempt('Error picking an image:', pick);
    onEnd();
    handleFormChange('isImageAttaching', false);
  };
}
