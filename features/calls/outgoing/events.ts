import { logGenericEvent, logScreenEvent, logTapEvent, type EventPropertyMap } from '@/analytics/events';
import { FirebasePerfConstants, startTrace } from '@/analytics/traces';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { BOOKING_SOURCE } from '@/constants/enums';
import { describeError, logError, recordError } from '@/core/errors';
import type { HostSession } from '@/core/models/host';
import { getExchangeRatesFromCache } from '@/core/query/exchangeRatesCache';
import { globalValues } from '@/core/state/globalValues';
import { extractHostData, type HostLike } from '@/core/utils/hostData';
import { network } from '@/platform/kits/network';
import type { Call, CallEvents } from '@/platform/kits/videoService/contract';
import type { Booking, BookingId, BookingType } from '../booking';
import { labelOf, THERAPY_LABEL } from '../bookingSteps';
import type { DirectCallParams } from '../makeBooking';

type Step = keyof typeof STEPS;

export type LogStep = (step: Step, booking: Booking | null, more?: EventPropertyMap) => void;

const STEPS = {
  viewed: { log: logScreenEvent, name: A.VIEWED_CONNECTING_SCREEN },
  initiated: { log: logGenericEvent, name: A.CALL_INITIATED },
  connected: { log: logGenericEvent, name: A.CALL_CONNECTED },
  tapCancel: { log: logTapEvent, name: A.TAP_CANCEL },
  cancelled: { log: logGenericEvent, name: A.CALL_CANCELLED },
  rejected: { log: logGenericEvent, name: A.CALL_REJECTED },
  didNotPick: { log: logGenericEvent, name: A.CALL_DID_NOT_PICK },
  ended: { log: logGenericEvent, name: A.CALL_ENDED },
};

const isAboutScreen = (step: Step) => step === 'viewed' || step === 'tapCancel';
const isInDiamonds = () => getExchangeRatesFromCache()?.enableDualCurrency;

const common = (step: Step, waitingScreen: string, bookingType: BookingType, booking: Booking | null) => ({
  screen_name: step === 'connected' || step === 'ended' ? A.CALL_SCREEN : waitingScreen,
  call_type: bookingType,
  wallet_balance: globalValues.getState().walletBalance,
  ...(!isAboutScreen(step) && step !== 'connected' && { call_session_id: booking?.session_id }),
});

export const directCallLog =
  ({ expert, bookingType, source, index }: DirectCallParams, isTherapistCall: boolean): LogStep =>
  (step, booking, more) =>
    STEPS[step].log(STEPS[step].name, {
      ...common(step, A.CALL_CONNECTING_SCREEN, bookingType, booking),
      ...extractHostData(expert as HostLike),
      source,
      ...(step !== 'initiated' && { card_position: index }),
      ...more,
      ...(isTherapistCall && {
        ...THERAPY_LABEL,
        host_video_price: (isInDiamonds() ? expert.diamondsRequired : expert.coinsRequired) ?? 0,
      }),
    });

function sessionPriceOf(booking: Booking | null, bookingType: BookingType): number {
  const sessions: Record<string, HostSession | undefined> = booking?.expert?.sessions ?? {};
  const session = sessions.video ?? sessions[bookingType] ?? Object.values(sessions)[0];
  const perMinute = isInDiamonds() ? session?.diamonds_per_minute : session?.coins_per_minute;
  return (perMinute ?? 0) * (booking?.duration ?? 0) || 0;
}

/** A search that follows no booking counts its own first one as its source. */
export function searchLog(
  bookingType: BookingType,
  sourceId: BookingId | null,
  isTherapistCall: boolean,
): LogStep {
  return (step, booking, more) => {
    sourceId ??= booking?.id ?? null;
    STEPS[step].log(step === 'viewed' ? A.VIEWED_FINDING_RANDOM_SCREEN : STEPS[step].name, {
      ...common(step, A.FINDING_RANDOM_SCREEN, bookingType, booking),
      ...(!isAboutScreen(step) && { ...extractHostData(booking?.expert), source_booking_id: sourceId }),
      source: BOOKING_SOURCE.RANDOM,
      ...more,
      ...(isTherapistCall && { ...THERAPY_LABEL, host_video_price: sessionPriceOf(booking, bookingType) }),
    });
  };
}

const aboutEvent = (user: { id: string } | undefined, booking: Booking, call: Call) => ({
  booking_id: booking.id ?? 'N/A',
  user_id: user?.id ?? 'N/A',
  call_state: call.state.getState().callingState,
  ...labelOf(call),
});

export const logAccepted = ({ user }: CallEvents['call.accepted'], booking: Booking, call: Call) =>
  logGenericEvent(A.HANDLE_BOOKING_ACCEPTED, {
    ...aboutEvent(user, booking, call),
    screen_name: A.CALL_CONNECTING_SCREEN,
  });

export const logEnded = ({ user, reason }: CallEvents['call.ended'], booking: Booking, call: Call) =>
  logGenericEvent(A.HANDLE_CALL_ENDED, {
    ...aboutEvent(user, booking, call),
    reason: reason ?? 'N/A',
    screen_name: A.CALL_SCREEN,
  });

/** The in-call screen stops it at the first join. */
export async function traceJoining(): Promise<void> {
  const attributes = [];
  try {
    const { type, cellularGeneration } = await network.state();
    const value = type === 'cellular' ? (cellularGeneration ?? 'unknown') : type;
    attributes.push({ name: FirebasePerfConstants.NET_INFO_TYPE, value });
  } catch (error) {
    logError('Error in fetching network info:', error);
    recordError(new Error(`Error in fetching network info: ${describeError(error)}`));
  }
  await startTrace({ traceName: FirebasePerfConstants.STREAM_CALL_ACCEPTED_TO_JOINED, attributes });
}
