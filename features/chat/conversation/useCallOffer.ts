import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { BOOKING_SOURCE } from '@/constants/enums';
import { pricePerMinute, type Medium } from '@/core/models/host';
import { getExchangeRatesFromCache } from '@/core/query/exchangeRatesCache';
import { globalValues } from '@/core/state/globalValues';
import { useMakeBooking } from '../../calls/makeBooking';
import { bookingTypeOf } from '../../calls/medium';
import { isBalanceShort } from '../../wallet/isBalanceShort';
import { logCallTap, type Scene } from './events';

/** Which calls the header's buttons can start now, and what a press does. */
export function useCallOffer(scene: Scene, offerRecharge: (callPrice: number) => void) {
  const makeBooking = useMakeBooking(AnalyticsConstants.CHAT_SCREEN);
  const { host, availability } = scene;
  const isFree = host !== null && !availability.isBusy;

  function onCall(medium: Medium) {
    if (!host) return;
    const price = pricePerMinute(host, medium, getExchangeRatesFromCache());
    if (isBalanceShort(price, globalValues.getState().walletBalance, null)) return offerRecharge(price);
    void makeBooking(
      { type: bookingTypeOf(medium), expert: host, source: BOOKING_SOURCE.CHAT },
      { onDone: () => logCallTap(scene, medium) },
    );
  }

  return { canStart: { audio: isFree && availability.audio, video: isFree && availability.video }, onCall };
}
