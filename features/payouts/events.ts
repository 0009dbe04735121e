import { AppEvents } from '@/analytics/AppEvents';
import type { EventPropertyMap } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import type { EventName } from '@/constants/eventNames';
import { globalValues } from '@/core/state/globalValues';
import type { PayoutResult } from './routes';

/** What the payout events say of the host; most tell the earnings as the balance. */
export function hostProperties(balance: number | null | undefined) {
  const { user } = globalValues.getState();
  return {
    [A.HOST_USER_NAME]: user?.name,
    [A.HOST_WALLET_BALANCE]: balance,
    [A.HOST_LOCALE]: user?.preferred_languages,
  };
}

/** The dashboards expect a screen view for the taps too. */
export function trackOtpEvent(name: EventName, payout: PayoutResult, properties: EventPropertyMap): void {
  const { user, walletBalance } = globalValues.getState();
  const common = {
    [A.SCREEN_NAME]: 'payout_verification_screen',
    [A.HOST_WALLET_BALANCE]: walletBalance ?? 0,
    [A.HOST_USER_NAME]: user?.name ?? '',
    [A.AMOUNT_WITHDRAWN]: payout.amount ?? 0,
    [A.TDS_PERCENTAGE]: payout.tds_percentage ?? 0,
    [A.IS_KYC_VERIFIED]: payout.is_kyc_verified ?? false,
  };
  AppEvents.track(name, { ...common, ...properties }, 'SCREEN_VIEW');
}
