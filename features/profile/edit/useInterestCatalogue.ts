import { useEffect, useEffectEvent, useState } from 'react';
import { namedItemsOf } from '@/core/models/user';
import { useRetryFailedLoad } from '@/core/useRetryFailedLoad';
import { useFetchInterests } from './useFetchInterests';

/** Loads the interests once. Until they have come, there are none. */
export function useInterestCatalogue() {
  const { fetchInterests, data, error } = useFetchInterests();
  // The request's own flag rises only after the first drawing, which would let the form flash up.
  const [isLoading, setLoading] = useState(true);

  const load = useEffectEvent(() => void fetchInterests().then(() => setLoading(false)));
  useEffect(() => load(), []);
  useRetryFailedLoad(error !== null, fetchInterests);

  return { interests: namedItemsOf(data?.interests), isLoading };
}
