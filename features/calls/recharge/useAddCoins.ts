import { useState } from 'react';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import type { Booking } from '../booking';
import type { CallClock } from '../inCall/callClock';
import { logAddCoinsTap, type RechargeSource } from './rechargeEvents';

/** The two ways to the recharge sheet, and what it needs to know of the one that was taken. */
export function useAddCoins(booking: Booking | null, clock: CallClock) {
  const [addCoinsSource, setSource] = useState<RechargeSource | null>(null);

  function open(source: RechargeSource) {
    logAddCoinsTap({ booking, source, timeLeft: clock.timeLeft.getState() });
    setSource(source);
  }

  return {
    onPressAddCoins: () => open(A.RECHARGE_COINS_TIMER_CTA),
    handleAddCoinsDuringCallSwitch: () => open(A.RECHARGE_DURING_CALL_SWITCH),
    sheet: { modalVisible: addCoinsSource !== null, addCoinsSource, hideModal: () => setSource(null) },
  };
}
