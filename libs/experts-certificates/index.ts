export { useCertificateInfo, type CertificateInfo } from './certificateInfo';
export { createMivoConfig, type CertificatesConfig } from './config';
