import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { globalValues } from '@/core/state/globalValues';

/** What the payout events say of the host; most tell the earnings as the balance. */
export function hostProperties(balance: number | null | undefined) {
  const { user } = globalValues.getState();
  return {
    [A.HOST_USER_NAME]: user?.name,
    [A.HOST_WALLET_BALANCE]: balance,
    [A.HOST_LOCALE]: user?.preferred_languages,
  };
}
