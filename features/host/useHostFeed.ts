import { useMemo } from 'react';
import { logError } from '@/core/errors';
import { retryingApiClient } from '@/core/http/retryingApiClient';
import { isAnswer, useApi } from '@/core/http/useApi';
import { toHostRecord, type HostRecord } from '@/core/models/host';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { numberOf } from '@/core/utils/values';

/** A host's own record. `data` is null while a fetch runs and after a failed one. */
export function useHostFeed() {
  const { userId, setWalletBalance } = useGlobalContext('userId');
  const request = useApi<HostRecord>();

  async function fetchHostFeed(): Promise<HostRecord | undefined> {
    const result = await request.API_REQUEST(
      {
        HttpInstance: retryingApiClient,
        method: 'GET',
        url: `/mivo/experts/${userId}/`,
        requestConfig: { expectsRecord: true },
      },
      (record) => setWalletBalance(numberOf(record.balance) ?? 0),
    );
    if (isAnswer(result)) return toHostRecord(result.data);
    if (result) logError('Error in fetching host feed', result);
    return undefined;
  }

  const data = useMemo(() => request.data && toHostRecord(request.data), [request.data]);
  return { ...request, data, fetchHostFeed };
}
