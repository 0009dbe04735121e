import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import { QueryKeys } from '@/constants/queryKeys';
import { kycApiService, type KycFormDetails } from './kycApiService';

/** Loads them each time the screen comes to the front, and hands them to `onLoaded`. */
export function useKYCFormDetails(onLoaded: (details: KycFormDetails) => void) {
  const isFocused = useIsFocused();
  const { data, dataUpdatedAt, refetch } = useQuery({
    queryKey: [QueryKeys.KycForm],
    queryFn: kycApiService.getFormDetails,
    gcTime: 0,
  });

  const takeIn = useEffectEvent(() => {
    if (data) onLoaded(data);
  });
  useEffect(() => takeIn(), [dataUpdatedAt]);
  useEffect(() => {
    if (isFocused) void refetch({ cancelRefetch: false });
  }, [isFocused, refetch]);

  return data;
}
