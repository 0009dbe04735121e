import { useQuery } from '@tanstack/react-query';
import { bodyOf, textOf } from '../requests';
import type { CertificatesConfig } from './config';
import { QUERY_KEYS } from './queryKeys';

interface RawVerifiedCertificate {
  logo?: string;
  title: string;
  subtitle: string;
  reviewed_at: string;
  hyperlink?: string;
}

interface RawCertificateInfo {
  header: { text: string; image?: string };
  subtitle: string;
  certificates: (RawVerifiedCertificate | null)[];
}

const transformCertificateInfo = ({ header, subtitle, certificates }: RawCertificateInfo) => ({
  header: { text: textOf(header.text), imageUri: textOf(header.image) },
  subtitle: textOf(subtitle),
  certificates: certificates
    .filter((certificate) => certificate !== null)
    .map((certificate) => ({
      logoUri: textOf(certificate.logo),
      title: textOf(certificate.title),
      subtitle: textOf(certificate.subtitle),
      reviewedAt: textOf(certificate.reviewed_at),
      hyperlink: textOf(certificate.hyperlink),
    })),
});

/** What customers may see of a host's verified certificates. */
export type CertificateInfo = ReturnType<typeof transformCertificateInfo>;

export function useCertificateInfo(config: CertificatesConfig, hostId: number | undefined, enabled = true) {
  const { data, isFetching, isError, error } = useQuery({
    queryKey: QUERY_KEYS.certificateInfo(hostId),
    enabled: enabled && Boolean(hostId),
    async queryFn() {
      const answer = await config.client({
        method: 'get',
        url: `${config.paths.getCertificateInfo}${hostId}/`,
      });
      const raw = bodyOf<RawCertificateInfo>(answer);
      return { raw, transformed: transformCertificateInfo(raw) };
    },
  });
  return { certificateInfo: data?.transformed, isFetching, isError, error };
}
