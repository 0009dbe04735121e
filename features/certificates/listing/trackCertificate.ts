import { CertificateStatus, type CertificateList } from '@/libs/experts-certificates';

type Tracker = (title: string, status: string) => void;

/** Tells each tracker of the certificate, if it is still listed, and gives its title. */
export function trackCertificate(
  list: CertificateList | undefined,
  id: string | null,
  ...trackers: Tracker[]
): string | undefined {
  const certificate = list?.certificates.find((candidate) => String(candidate.id) === id);
  if (!certificate) return undefined;
  const status = certificate.status === CertificateStatus.APPROVED ? 'approved' : 'pending';
  for (const track of trackers) track(certificate.title ?? '', status);
  return certificate.title;
}
