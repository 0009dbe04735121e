import { numberOf, textOf } from '../requests';

interface RawCertificate {
  id: number;
  title: string;
  subtitle: string;
  status: number;
  file: string;
}

interface RawList {
  certificates?: (RawCertificate | null)[] | null;
  header?: string | null;
  footer?: string | null;
  subtitle?: string | null;
  max_file_size_in_mb?: number | null;
  allowed_extensions?: string[] | null;
  can_upload?: boolean;
  upload_limit_message?: string | null;
}

const transformCertificate = ({ id, title, subtitle, status, file }: RawCertificate) => ({
  id,
  title: textOf(title),
  subtitle: textOf(subtitle),
  status,
  file: textOf(file),
});

export const transformFetchCertificates = (body: RawList) => ({
  certificates: (body.certificates ?? []).filter((item) => item !== null).map(transformCertificate),
  header: textOf(body.header) ?? null,
  footer: textOf(body.footer) ?? null,
  subtitle: textOf(body.subtitle) ?? null,
  maxFileSizeInMb: numberOf(body.max_file_size_in_mb) ?? 5,
  allowedExtensions: body.allowed_extensions ?? [],
  canUpload: body.can_upload,
  uploadLimitMessage: textOf(body.upload_limit_message) ?? null,
});

export const transformUploadCertificate = (
  body: { message?: string | null; certificate?: RawCertificate | null } | null,
) => ({
  message: textOf(body?.message) ?? 'Certificate uploaded successfully',
  certificate: body?.certificate ? transformCertificate(body.certificate) : undefined,
});

export const transformDeleteCertificate = (body: { message?: string | null } | null) => ({
  message: textOf(body?.message) ?? 'Certificate deleted successfully',
});

/** One of the host's own. */
export type ExpertCertificate = ReturnType<typeof transformCertificate>;
export type CertificateList = ReturnType<typeof transformFetchCertificates>;
