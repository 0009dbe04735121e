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
  title,
  subtitle,
  status,
  file,
});

export const transformFetchCertificates = (body: RawList) => ({
  certificates: (body.certificates ?? []).filter((item) => item !== null).map(transformCertificate),
  header: body.header ?? null,
  footer: body.footer ?? null,
  subtitle: body.subtitle ?? null,
  maxFileSizeInMb: body.max_file_size_in_mb ?? 5,
  allowedExtensions: body.allowed_extensions ?? [],
  canUpload: body.can_upload,
  uploadLimitMessage: body.upload_limit_message ?? null,
});

export const transformUploadCertificate = (
  body: { message?: string | null; certificate?: RawCertificate | null } | null,
) => ({
  message: body?.message ?? 'Certificate uploaded successfully',
  certificate: body?.certificate ? transformCertificate(body.certificate) : undefined,
});

export const transformDeleteCertificate = (body: { message?: string | null } | null) => ({
  message: body?.message ?? 'Certificate deleted successfully',
});

/** One of the host's own. */
export type ExpertCertificate = ReturnType<typeof transformCertificate>;
export type CertificateList = ReturnType<typeof transformFetchCertificates>;
