import type { ComponentProps } from 'react';
import { DeleteConfirmationPopUp, UploadBottomSheet } from '@/libs/experts-certificates';
import { CertificateSheet } from '../CertificateSheet';

type SheetProps<Body> = Body & { modalVisible: boolean; hideModal: () => void };

export const UploadCertificateBottomSheet = ({
  modalVisible,
  hideModal,
  ...body
}: SheetProps<ComponentProps<typeof UploadBottomSheet>>) => (
  <CertificateSheet modalVisible={modalVisible} hideModal={hideModal} height={280}>
    <UploadBottomSheet {...body} />
  </CertificateSheet>
);

export const DeleteConfirmationBottomSheet = ({
  modalVisible,
  hideModal,
  ...body
}: SheetProps<ComponentProps<typeof DeleteConfirmationPopUp>>) => (
  <CertificateSheet modalVisible={modalVisible} hideModal={hideModal} height={190}>
    <DeleteConfirmationPopUp {...body} />
  </CertificateSheet>
);
