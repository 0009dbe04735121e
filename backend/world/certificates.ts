import { CertificateStatus } from '@/libs/experts-certificates/enums';

/** What a host has sent to prove their training. */
export interface Certificate {
  id: number;
  title: string;
  status: (typeof CertificateStatus)['PENDING' | 'REJECTED' | 'APPROVED'];
  /** Address of the picture or PDF. */
  file: string;
  /** Who gave it, and where that can be read. Known of those that stood there from the start. */
  issuer?: string;
  link?: string;
  reviewedOn: string;
}

export type CertificateRules = ReturnType<typeof createCertificateRules>;
export const createCertificateRules = () => ({
  max_file_size_in_mb: 5,
  allowed_extensions: ['jpg', 'jpeg', 'png', 'webp', 'heic', 'pdf'],
  /** How many a host may have. */
  limit: 4,
});

export const diploma = (hostId: number): Certificate => ({
  id: hostId * 100,
  title: 'Active Listening and Emotional Support',
  status: CertificateStatus.APPROVED,
  file: '/pictures/diploma.png',
  issuer: 'Institute of Counselling Skills',
  link: '/outside/page/certificate',
  reviewedOn: '12 March 2025',
});

const today = () =>
  new Date().toLocaleDateString('en-GB', { day: 'numeric', month: 'long', year: 'numeric' });

let lastId = 1_000_000;

export const createCertificate = (fileName: string, file: string): Certificate => ({
  id: ++lastId,
  title: fileName.replace(/\.\w+$/, ''),
  status: CertificateStatus.PENDING,
  file,
  reviewedOn: '',
});

export const isApproved = ({ status }: Certificate) => status === CertificateStatus.APPROVED;

/** Judges all that wait for it. */
export function reviewCertificates(certificates: Certificate[], verdict: 'approve' | 'reject'): void {
  const status = verdict === 'approve' ? CertificateStatus.APPROVED : CertificateStatus.REJECTED;
  for (const certificate of certificates) {
    if (certificate.status === CertificateStatus.PENDING)
      Object.assign(certificate, { status, reviewedOn: today() });
  }
}
