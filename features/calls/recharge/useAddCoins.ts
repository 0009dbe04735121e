import { useState } from 'react';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { useRunningCall } from '../../wallet/runningCall';
import type { Booking } from '../booking';
import { useCallState } from '../CallScope';
import type { CallClock } from '../inCall/callClock';
import { logAddCoinsTap, type RechargeSource } from './rechargeEvents';

/**
 * Opens the recharge sheet, from the clock or from the switch to video. Coins that are bought on any screen above the
 * call lengthen it, also once the sheet is closed. `booking` is null for a call that coins can't lengthen.
 */
export function useAddCoins(booking: Booking | null, clock: CallClock) {
  const [source, setSource] = useState<RechargeSource>(A.RECHARGE_COINS_TIMER_CTA);
  const [isOpen, setOpen] = useState(false);
  const isConnected = useCallState(({ callingState }) => callingState === 'joined');
  useRunningCall(booking && { source, bookingData: booking }, isConnected);

  function open(by: RechargeSource) {
    logAddCoinsTap({ booking, source: by, timeLeft: clock.timeLeft.getState() });
    setSource(by);
    setOpen(true);
  }

  return {
    onPressAddCoins: () => open(A.RECHARGE_COINS_TIMER_CTA),
    handleAddCoinsDuringCallSwitch: () => open(A.RECHARGE_DURING_CALL_SWITCH),
    sheet: { modalVisible: isOpen, addCoinsSource: isOpen ? source : null, hideModal: () => setOpen(false) },
  };
}
