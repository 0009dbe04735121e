import { logTapEvent } from '@/analytics/events';
import type { EventPropertyMap } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { logError } from '@/core/errors';
import { isAnswer } from '@/core/http/useApi';
import { useAddFundAccountData } from '../withdraw/requests';
import { useUpiAddress } from './useUpiAddress';

export type NewUpiAccount = ReturnType<typeof useNewUpiAccount>;

interface NewUpiAccountOptions {
  eventProperties: EventPropertyMap;
  refetchAccounts: () => void;
  onAdded?: () => void;
}

/** From a typed address to a saved account. It can only be added once the server has verified it. */
export function useNewUpiAccount({ eventProperties, refetchAccounts, onAdded }: NewUpiAccountOptions) {
  const { isChecking, ...upi } = useUpiAddress();
  const { addFundAccountData, loading: isAdding } = useAddFundAccountData();

  function verify() {
    logTapEvent(A.VERIFY_VPA, eventProperties);
    void upi.verify();
  }

  async function add() {
    logTapEvent(A.ADD_VPA, eventProperties);
    const result = await addFundAccountData(upi.address);
    if (!result) return;
    if (isAnswer(result)) {
      upi.clear();
      onAdded?.();
    } else {
      logError('Error adding fund account:', result);
    }
    // Also after a failure: the account may have been saved, and only the answer lost.
    refetchAccounts();
  }

  return { ...upi, verify, add: () => void add(), isBusy: isChecking || isAdding };
}
