import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import type { HostRecord } from '@/core/models/host';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { getTherapistMe } from './requests';

/** A therapist's own record. `data` stays the last good one while a fetch runs and after a failed one. */
export function useTherapistMe() {
  const { setWalletBalance } = useGlobalContext();
  const { data, isFetching, error, refetch } = useQuery(getTherapistMe);

  // Not after the fetch itself, which may outlive a logout.
  useEffect(() => {
    if (data?.balance != null) setWalletBalance(data.balance);
  }, [data, setWalletBalance]);

  const fetchTherapistMe = async (): Promise<HostRecord | undefined> => (await refetch()).data;

  return { fetchTherapistMe, data, loading: isFetching, error };
}
