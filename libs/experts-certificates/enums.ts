// On their own, so that whoever needs a code doesn't load the views.

/** The server's codes. */
export const CertificateStatus = { PENDING: 0, IN_PROGRESS: 1, REJECTED: 2, APPROVED: 3 } as const;

/** Where an upload was picked from. */
export const UploadSource = { GALLERY: 'gallery', FILES: 'files' } as const;
