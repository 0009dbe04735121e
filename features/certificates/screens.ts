// One module, so that in a browser what they share is loaded once.
export { CertificatePreviewScreen } from './CertificatePreviewScreen';
export { ExpertsCertificateListing } from './listing/ExpertsCertificateListing';
