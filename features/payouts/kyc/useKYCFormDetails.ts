import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useRetryFailedLoad } from '@/core/useRetryFailedLoad';
import { kycApiService, type KycFormDetails, type KycServiceResult } from './kycApiService';

/** Loads them each time the screen comes to the front, and hands them to `onLoaded`. */
export function useKYCFormDetails(onLoaded: (details: KycFormDetails) => void) {
  const isFocused = useIsFocused();
  const [result, setResult] = useState<KycServiceResult<KycFormDetails>>();

  const load = () =>
    kycApiService.getFormDetails().then((loaded) => {
      setResult(loaded);
      if (loaded.success) onLoaded(loaded.data);
    });
  const loadInFront = useEffectEvent(load);
  useEffect(() => {
    if (isFocused) void loadInFront();
  }, [isFocused]);
  useRetryFailedLoad(result?.success === false, load);

  return result?.success ? result.data : undefined;
}
