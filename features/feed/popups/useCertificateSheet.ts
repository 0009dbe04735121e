import { useState } from 'react';
import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { useIsInFront } from '@/core/navigation/useIsInFront';
import { trackTapCertificateDetailsUrl, trackViewedCertifiedListenerBs } from '../../certificates/events';
import type { OpenCertificate } from '../card/cardActions';

export function useCertificateSheet() {
  const isInFront = useIsInFront();
  const [shown, setShown] = useState<OpenCertificate | null>(null);

  function openCertificate(certificate: OpenCertificate) {
    if (!isInFront()) return;
    const { info, hostData, index } = certificate;
    trackViewedCertifiedListenerBs(
      hostData,
      AnalyticsConstants.HOME_SCREEN,
      index,
      info.certificates[0]?.title ?? '',
    );
    setShown(certificate);
  }

  function onCertificateTap(url: string, title: string) {
    if (shown)
      trackTapCertificateDetailsUrl(shown.hostData, AnalyticsConstants.HOME_SCREEN, shown.index, url, title);
  }

  const hideModal = () => setShown(null);
  return {
    openCertificate,
    certificateSheet: {
      modalVisible: shown !== null,
      certificateInfo: shown?.info,
      hideModal,
      onCertificateTap,
    },
  };
}
