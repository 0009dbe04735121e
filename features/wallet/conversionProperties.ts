import { AnalyticsConstants } from '@/constants/analyticsConstants';

/** What every event about the rate says. */
export const conversionProperties = (screenName: string, coinsPerDiamond: number | undefined) => ({
  screen_name: screenName,
  conversion_rate: coinsPerDiamond,
  currency: AnalyticsConstants.DIAMONDS,
  label: AnalyticsConstants.COIN_CONVERSION,
});
