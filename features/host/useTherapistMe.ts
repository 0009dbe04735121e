import { useQuery } from '@tanstack/react-query';
import type { HostRecord } from '@/core/models/host';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { getTherapistMe } from './requests';

/** A therapist's own record. `data` stays the last good one while a fetch runs and after a failed one. */
export function useTherapistMe() {
  const { setWalletBalance } = useGlobalContext();
  const { data, isFetching, error, refetch } = useQuery(getTherapistMe);

  async function fetchTherapistMe(): Promise<HostRecord | undefined> {
    const { data: record } = await refetch();
    if (record?.balance != null) setWalletBalance(record.balance);
    return record;
  }

  return { fetchTherapistMe, data, loading: isFetching, error };
}
