import { logTapEvent } from '@/analytics/events';
import type { EventPropertyMap } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { logError } from '@/core/errors';
import { isAnswer } from '@/core/http/useApi';
import { useAddFundAccountData } from '../withdraw/requests';
import { useUpiAddress } from './useUpiAddress';

export type NewUpiAccount = ReturnType<typeof useNewUpiAccount>;

/** From a typed address to a saved account. It can only be added once the server has verified it. */
export function useNewUpiAccount(eventProperties: EventPropertyMap, onAdded: () => void) {
  const { isChecking, ...upi } = useUpiAddress();
  const { addFundAccountData, loading: isAdding } = useAddFundAccountData();

  function verify() {
    logTapEvent(A.VERIFY_VPA, eventProperties);
    void upi.verify();
  }

  async function add() {
    logTapEvent(A.ADD_VPA, eventProperties);
    const result = await addFundAccountData(upi.address);
    if (isAnswer(result)) {
      upi.clear();
      onAdded();
    } else if (result) {
      logError('Error adding fund account:', result);
    }
  }

  return { ...upi, verify, add: () => void add(), isBusy: isChecking || isAdding };
}
