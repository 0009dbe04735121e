import { useState } from 'react';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { useRunningCall } from '../../wallet/runningCall';
import type { Booking } from '../booking';
import { useCallState } from '../CallScope';
import type { CallClock } from '../inCall/callClock';
import { logAddCoinsTap, type RechargeSource } from './rechargeEvents';

/**
 * The two ways to the recharge sheet, and what it needs to know of the one that was taken. Whatever is bought above the
 * call counts as bought there, also once the sheet has made way. The booking is that of a call which coins lengthen.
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
