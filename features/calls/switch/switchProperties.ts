import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { globalValues } from '@/core/state/globalValues';

/** What the events of the switch's button and of its panel have in common. */
export function switchProperties() {
  const { isHost, walletBalance } = globalValues.getState();
  return {
    [A.SCREEN_NAME]: A.CALL_SWITCH_MODAL,
    [A.WALLET_BALANCE]: walletBalance || null,
    [A.USER_TYPE]: isHost ? A.HOST : A.CUSTOMER,
  };
}
