import { AnalyticsConstants } from '@/constants/analyticsConstants';
import { BOOKING_SOURCE } from '@/constants/enums';
import { pricePerMinute, type Medium } from '@/core/models/host';
import { getExchangeRatesFromCache } from '@/core/query/exchangeRatesCache';
import { globalValues } from '@/core/state/globalValues';
import { vibrate } from '@/core/utils/device';
import { useMakeBooking } from '../../calls/makeBooking';
import { bookingTypeOf } from '../../calls/medium';
import { useOpenChat } from '../../chat/useOpenChat';
import type { TherapistProfile } from '../../therapy/therapistRecords';
import { isBalanceShort } from '../../wallet/isBalanceShort';
import type { LowBalance } from '../../wallet/lowBalance/RechargeBottomSheetWrapper';
import { useOfferContext } from '../../wallet/offers/OfferProvider';
import type { PastHost } from '../sessionRows';
import { logCallTap, logChatTap, trackInitiateSession } from './events';

interface Screen {
  askForCoins: (lowBalance: LowBalance) => void;
  bookSession: (therapist: TherapistProfile) => void;
}

export type RowActions = ReturnType<typeof useRowActions>;

/** What a customer can do from a past session. */
export function useRowActions({ askForCoins, bookSession }: Screen) {
  const { handleInitialOffersCompletion } = useOfferContext();
  const makeBooking = useMakeBooking(AnalyticsConstants.PAST_SESSION_SCREEN);
  const openChat = useOpenChat();

  return {
    call: (expert: PastHost, medium: Medium) => {
      vibrate();
      logCallTap(medium);
      handleInitialOffersCompletion();
      const rate = pricePerMinute(expert, medium, getExchangeRatesFromCache());
      // Unlike in the feed, only the price counts here, and not the wallet's minimum.
      if (isBalanceShort(rate, globalValues.getState().walletBalance, null))
        return askForCoins({ medium, rate });
      void makeBooking({ type: bookingTypeOf(medium), expert, source: BOOKING_SOURCE.PAST_SESSION_SCREEN });
    },

    startSession: (therapist: TherapistProfile) => {
      vibrate();
      handleInitialOffersCompletion();
      trackInitiateSession(therapist);
      bookSession(therapist);
    },

    chat: (host: PastHost, position: number) =>
      void openChat(host.stream_id, () => logChatTap(host, position)),
  };
}
