import { useState } from 'react';
import { Strings as AppStrings } from '@/constants/strings';
import { attempt, isCancellation } from '@/core/errors';
import {
  Strings,
  UploadSource,
  useUploadCertificate,
  type CertificateList,
} from '@/libs/experts-certificates';
import { files } from '@/platform/kits/files';
import { pickers } from '@/platform/kits/pickers';
import type { PickedFile } from '@/platform/kits/pickers/contract';
import { ABOVE_BOTTOM_BUTTON, FAILURE_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import { certificatesConfig } from '../certificatesConfig';
import { useTrack } from '../useTrack';

const MEGABYTE = 1024 * 1024;
const PDF = 'application/pdf';

/** From the sheet that asks for a source to the server's answer. */
export function useCertificateUpload(
  list: CertificateList | undefined,
  onUploaded: (message: string) => void,
) {
  const { uploadCertificateAsync } = useUploadCertificate(certificatesConfig);
  const { showSnackbar } = useSnackbar();
  const track = useTrack();
  const [isChoosingSource, setChoosingSource] = useState(false);
  const [isUploading, setUploading] = useState(false);
  const sizeLimit = list ? list.maxFileSizeInMb || 5 : 2;

  function chooseSource() {
    track.trackTapUploadCertificatesCta();
    setChoosingSource(true);
    track.trackViewedSelectCertificateBs();
  }

  function showFailure(message: string) {
    showSnackbar(message, ...FAILURE_LOOK, ABOVE_BOTTOM_BUTTON);
    track.trackViewedUploadErrorToast(message);
  }

  async function upload(file: PickedFile) {
    const megabytes = ((await files.size(file.uri)) ?? file.size ?? 0) / MEGABYTE;
    if (megabytes > sizeLimit) return showFailure(Strings.FILE_SIZE_EXCEEDED(sizeLimit));

    const title = file.name || 'Unknown';
    const size = `${megabytes.toFixed(2)} MB`;
    setUploading(true);
    track.trackViewedUploadInitiatedScreen(title, size);
    try {
      const { transformed } = await uploadCertificateAsync(file);
      track.trackViewedCertificateUploadedToast(title, size);
      track.trackCertificateUploadSuccess(title, size);
      onUploaded(transformed.message);
    } catch (error) {
      if (!isCancellation(error)) {
        const message = (error as Error).message || AppStrings.UNABLE_TO_UPLOAD_CERTIFICATE;
        showFailure(message);
        track.trackCertificateUploadFailed(title, size, message);
      }
    }
    setUploading(false);
  }

  /** The sheet goes first: on iOS it would cover the system's picker. While it goes, it takes no second tap. */
  async function pickFrom(source: string, context: string, pick: () => Promise<PickedFile | null>) {
    if (!isChoosingSource) return;
    track.trackTapUploadSource(source);
    setChoosingSource(false);
    const file = await attempt(context, pick);
    if (file) await upload(file);
  }

  async function pickPdf() {
    const document = await pickers.pickDocument(PDF);
    return document?.mimeType === PDF ? document : null;
  }

  return {
    isUploading,
    chooseSource,
    sheet: {
      modalVisible: isChoosingSource,
      hideModal: () => setChoosingSource(false),
      warningText: Strings.MAX_FILE_SIZE_WARNING(sizeLimit),
      pickImage: () =>
        void pickFrom(UploadSource.GALLERY, 'Image picker error:', () => pickers.pickPicture(1)),
      onSelectDocuments: () => void pickFrom(UploadSource.FILES, 'Document picker error:', pickPdf),
    },
  };
}
