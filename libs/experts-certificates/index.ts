// All of it. The home feed imports single files instead: in a browser, this one brings the listing and the preview too.
export { useCertificateInfo, type CertificateInfo } from './certificateInfo';
export { createAppConfig, createMivoConfig, createTavunConfig, type CertificatesConfig } from './config';
export { CertificateStatus, UploadSource } from './enums';
export { isThisImageUri } from './isThisImageUri';
export { ExpertsCertificates } from './listing/ExpertsCertificates';
export { CertificatePreview } from './preview/CertificatePreview';
export { QUERY_KEYS } from './queryKeys';
export { useDeleteCertificate, useFetchCertificates, useUploadCertificate } from './requests';
export { CertificateInfoBottomSheet } from './sheets/CertificateInfoBottomSheet';
export { DeleteConfirmationPopUp } from './sheets/DeleteConfirmationPopUp';
export { UploadBottomSheet } from './sheets/UploadBottomSheet';
export { Strings } from './strings';
export { CertificateThemeProvider, useCertificateTheme, type CertificateTheme } from './theme';
export type { CertificateList, ExpertCertificate } from './transforms';
