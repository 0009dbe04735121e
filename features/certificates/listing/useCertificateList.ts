import { useNavigation } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';
import { useIsInFront } from '@/core/navigation/useIsInFront';
import { CertificateStatus, Strings, useFetchCertificates } from '@/libs/experts-certificates';
import { CoveredContext } from '@/libs/ui-kit/covered';
import { ABOVE_BOTTOM_BUTTON, FAILURE_LOOK, SUCCESS_LOOK } from '@/ui/snackbar/notice';
import { useSnackbar } from '@/ui/snackbar/useSnackbar';
import { certificatesConfig } from '../certificatesConfig';
import { useTrack } from '../useTrack';

/**
 * The host's list, loaded anew whenever the screen comes to the front. Without it there is nothing to do here, so a
 * failed load closes the screen.
 */
export function useCertificateList() {
  const { fetchCertificates, loading, isFetching, error, data } = useFetchCertificates(certificatesConfig);
  const track = useTrack();
  const { showSnackbar } = useSnackbar();
  const navigation = useNavigation();
  const isInFront = useIsInFront();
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

  const uploadMessage = useRef<string | null>(null);
  function announceUpload() {
    const message = uploadMessage.current;
    uploadMessage.current = null;
    if (message === null) return;
    if (list?.canUpload === false && list.uploadLimitMessage)
      showSnackbar(list.uploadLimitMessage, ...FAILURE_LOOK, ABOVE_BOTTOM_BUTTON);
    else if (message) showSnackbar(message, ...SUCCESS_LOOK, ABOVE_BOTTOM_BUTTON);
  }

  const endLoad = useEffectEvent(() => {
    if (!error) return announceUpload();
    if (!isInFront()) return;
    showSnackbar(Strings.UNABLE_TO_FETCH_CERTIFICATES, ...FAILURE_LOOK);
    navigation.goBack();
  });
  // The cache may still hold the failure of an earlier showing.
  const hasBegun = useRef(false);
  useEffect(() => {
    if (isFetching) hasBegun.current = true;
    else if (hasBegun.current) endLoad();
  }, [isFetching]);

  return {
    list,
    isFirstLoad: loading,
    /** The message waits for the next list, which may say that this upload was the last. */
    announceWithNextList: (message: string) => {
      uploadMessage.current = message;
    },
  };
}
