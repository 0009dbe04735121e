import { logTapEvent } from '@/analytics/events';
import { extractPackagesForAnalytics, getLanguageForAnalytics } from '@/analytics/extractors';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import type { InCallPackage } from '../../wallet/packages';
import type { Booking } from '../booking';

export type RechargeSource = typeof A.RECHARGE_COINS_TIMER_CTA | typeof A.RECHARGE_DURING_CALL_SWITCH;

/** One opening of the sheet, at one moment. */
interface Opening {
  booking: Booking | null;
  source: RechargeSource | null;
  timeLeft: number;
}

const propertiesOf = ({ booking, source, timeLeft }: Opening) => ({
  [A.SCREEN_NAME]: A.IN_CALL_RECHARGE_BOTTOM_SHEET,
  [A.BOOKING_ID]: booking?.id || null,
  [A.CALL_TYPE]: booking?.type || null,
  [A.HOST_USER_NAME]: booking?.expert?.name || null,
  [A.HOST_LOCALE]: booking?.expert?.preferred_languages ?? null,
  [A.INITIAL_TIMER]: booking?.call_timer || null,
  [A.REMAINING_TIMER]: timeLeft || null,
  [A.SOURCE]: source,
});

/** The event is named like its source. */
export const logAddCoinsTap = (opening: Opening & { source: RechargeSource }) =>
  logTapEvent(opening.source, {
    ...propertiesOf(opening),
    [A.SCREEN_NAME]: A.CALL_SCREEN,
    [A.SOURCE_BOOKING_ID]: opening.booking?.source_booking || null,
  });

export const logSheetViewed = (opening: Opening, packages: InCallPackage[]) =>
  logTapEvent(A.VIEWED_IN_CALL_RECHARGE_BOTTOM_SHEET, {
    ...propertiesOf(opening),
    [A.SOURCE_BOOKING_ID]: opening.booking?.source_booking || null,
    [A.HOST_LOCALE]: getLanguageForAnalytics(opening.booking?.expert?.preferred_languages),
    [A.AVAILABLE_PACKAGES]: extractPackagesForAnalytics(packages),
  });

export function logRechargeInitiated(opening: Opening, packages: InCallPackage[], chosen: InCallPackage) {
  const { [A.PACKAGE_ID]: _, ...terms } = extractPackagesForAnalytics([chosen])?.[0] ?? {};
  logTapEvent(A.RECHARGE_COINS_INITIATED, {
    ...propertiesOf(opening),
    ...terms,
    [A.AVAILABLE_PACKAGES]: extractPackagesForAnalytics(packages),
  });
}

export const logViewMorePlans = (opening: Opening) =>
  logTapEvent(A.TAP_VIEW_MORE_PACKAGES, propertiesOf(opening));
