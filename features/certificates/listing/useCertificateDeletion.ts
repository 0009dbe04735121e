import { useState } from 'react';
import { Strings as AppStrings } from '@/constants/strings';
import { isCancellation } from '@/core/errors';
import { Strings, useDeleteCertificate, type CertificateList } from '@/libs/experts-certificates';
import { ABOVE_BOTTOM_BUTTON, FAILURE_LOOK, SUCCESS_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import { certificatesConfig } from '../certificatesConfig';
import { useTrack } from '../useTrack';
import { trackCertificate } from './trackCertificate';

/** Asks before it deletes. */
export function useCertificateDeletion(list: CertificateList | undefined) {
  const { deleteCertificateAsync } = useDeleteCertificate(certificatesConfig);
  const { showSnackbar } = useSnackbar();
  const track = useTrack();
  const [selectedId, setSelectedId] = useState<string | null>(null);
  const [isDeleting, setDeleting] = useState(false);
  /** Still listed, until the next list comes. */
  const [deleted, setDeleted] = useState({ from: list, ids: [] as string[] });
  if (deleted.from !== list) setDeleted({ from: list, ids: [] });

  function ask(id: string) {
    trackCertificate(list, id, track.trackTapDeleteCertificateMenu, track.trackViewedDeleteCertificatePopup);
    setSelectedId(id);
  }

  function keep() {
    trackCertificate(list, selectedId, track.trackTapDeleteCancelCta);
    setSelectedId(null);
  }

  async function confirm() {
    if (selectedId === null) return;
    const title = trackCertificate(list, selectedId, track.trackTapDeleteConfirmCta) ?? 'Unknown';
    setSelectedId(null);
    setDeleting(true);
    try {
      const { transformed } = await deleteCertificateAsync(selectedId);
      const message = transformed.message || Strings.CERTIFICATE_DELETED_SUCCESSFULLY;
      setDeleted(({ from, ids }) => ({ from, ids: [...ids, selectedId] }));
      showSnackbar(message, ...SUCCESS_LOOK, ABOVE_BOTTOM_BUTTON);
      track.trackCertificateDeletedSuccess(title);
    } catch (error) {
      if (!isCancellation(error)) {
        const message = (error as Error).message || AppStrings.UNABLE_TO_DELETE_CERTIFICATE;
        showSnackbar(message, ...FAILURE_LOOK, ABOVE_BOTTOM_BUTTON);
        track.trackCertificateDeletedFailed(title, message);
      }
    }
    setDeleting(false);
  }

  return {
    isDeleting,
    ask,
    remaining: list?.certificates.filter(({ id }) => !deleted.ids.includes(String(id))),
    sheet: {
      modalVisible: selectedId !== null,
      hideModal: keep,
      handleDeleteDocuments: () => void confirm(),
      navigateBack: keep,
    },
  };
}
