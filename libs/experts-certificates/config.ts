import type { LibraryClient } from '../requests';

const OWN = 'experts/certificates/';

interface Paths {
  getExpertsCertificates: string;
  uploadCertificate: string;
  /** The certificate's id and a slash are appended. */
  deleteCertificate: string;
  /** The host's id and a slash are appended. */
  getCertificateInfo: string;
}

export interface CertificatesConfig {
  client: LibraryClient;
  paths: Paths;
}

/** The editions share their paths, so the brand word makes no difference here. */
export const createAppConfig = (
  client: LibraryClient,
  _brand: string,
  overrides?: Partial<Paths>,
): CertificatesConfig => ({
  client,
  paths: {
    getExpertsCertificates: OWN,
    uploadCertificate: OWN,
    deleteCertificate: OWN,
    getCertificateInfo: OWN,
    ...overrides,
  },
});

export const createMivoConfig = (client: LibraryClient, overrides?: Partial<Paths>) =>
  createAppConfig(client, 'mivo', overrides);

export const createTavunConfig = (client: LibraryClient, overrides?: Partial<Paths>) =>
  createAppConfig(client, 'tavun', overrides);
