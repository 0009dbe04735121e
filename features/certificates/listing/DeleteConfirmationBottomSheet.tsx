import type { ComponentProps } from 'react';
import { DeleteConfirmationPopUp } from '@/libs/experts-certificates';
import { CertificateSheet } from '../CertificateSheet';

interface DeleteConfirmationBottomSheetProps extends ComponentProps<typeof DeleteConfirmationPopUp> {
  modalVisible: boolean;
  hideModal: () => void;
}

export function DeleteConfirmationBottomSheet({
  modalVisible,
  hideModal,
  ...body
}: DeleteConfirmationBottomSheetProps) {
  return (
    <CertificateSheet modalVisible={modalVisible} hideModal={hideModal} height={190}>
      <DeleteConfirmationPopUp {...body} />
    </CertificateSheet>
  );
}
