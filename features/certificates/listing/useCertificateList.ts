import { use, useEffect, useEffectEvent } from 'react';
import { CertificateStatus, useFetchCertificates } from '@/libs/experts-certificates';
import { CoveredContext } from '@/libs/ui-kit/covered';
import { certificatesConfig } from '../certificatesConfig';
import * as track from '../events';

/** The host's list, loaded anew whenever the screen comes to the front. */
export function useCertificateList() {
  const { fetchCertificates, loading, failure, data } = useFetchCertificates(certificatesConfig);
  const list = data?.transformed;

  const isCovered = use(CoveredContext);
  useEffect(() => {
    if (!isCovered) void fetchCertificates({ cancelRefetch: false });
  }, [isCovered, fetchCertificates]);

  const logAnswer = useEffectEvent(() => {
    if (!list) return;
    const { certificates, footer, canUpload } = list;
    const approved = certificates.filter(({ status }) => status === CertificateStatus.APPROVED);
    track.trackViewedCertificationScreen(approved.length, certificates.length);
    if (certificates.length > 0 && footer) track.trackViewedUploadCertificateCta();
    if (canUpload === false) track.trackViewedUploadLimitReachedBb(approved.length, certificates.length);
  });
  useEffect(() => logAnswer(), [list]);

  /** Gives the list as the server has it now. After a change it is being loaded already, and this waits for it. */
  async function reload() {
    const answer = await fetchCertificates({ cancelRefetch: false, throwOnError: true });
    return answer.data!.transformed;
  }

  return { list, isFirstLoad: loading, failure, reload };
}
