/** The caller's HTTP client: the library has none of its own. */
export type RequestFunction = (request: { method: 'get'; url: string }) => Promise<{ data: unknown }>;

export interface CertificatesConfig {
  client: RequestFunction;
  paths: { getCertificateInfo: string };
}

export const createMivoConfig = (client: RequestFunction): CertificatesConfig => ({
  client,
  paths: { getCertificateInfo: 'experts/certificates/' },
});
