import type { ComponentProps } from 'react';
import { UploadBottomSheet } from '@/libs/experts-certificates';
import { CertificateSheet } from '../CertificateSheet';

interface UploadCertificateBottomSheetProps extends ComponentProps<typeof UploadBottomSheet> {
  modalVisible: boolean;
  hideModal: () => void;
}

export function UploadCertificateBottomSheet({
  modalVisible,
  hideModal,
  ...body
}: UploadCertificateBottomSheetProps) {
  return (
    <CertificateSheet modalVisible={modalVisible} hideModal={hideModal} height={280}>
      <UploadBottomSheet {...body} />
    </CertificateSheet>
  );
}
