import { useEffect, useEffectEvent, useState } from 'react';
import { logScreenEvent } from '@/analytics/events';
import { AnalyticsConstants as A } from '@/constants/analyticsConstants';
import { getExchangeRatesFromCache, refreshExchangeRatesFromCache } from '@/core/query/exchangeRatesCache';
import { globalValues, setGlobalValues } from '@/core/state/globalValues';
import { useRetryFailedLoad } from '@/core/useRetryFailedLoad';
import { conversionProperties } from '../conversionProperties';
import { useGetRechargePackages } from '../packages';

const heldBalance = () => globalValues.getState().walletBalance;

/** Loads the catalogue once, and brings the app's balance and rate up to date with it. */
export function useCatalogue() {
  const { data, error, getRechargePackages } = useGetRechargePackages();
  // The request's own flag is still down in the first frame.
  const [isLoading, setLoading] = useState(true);

  async function loadCatalogue() {
    const balanceBefore = heldBalance();
    const catalogue = await getRechargePackages();
    if (!catalogue) return;

    // A payment may have been credited, or a call charged, while this answer was on its way.
    const isOvertaken = heldBalance() !== balanceBefore;
    if (catalogue.balance !== undefined && !isOvertaken)
      setGlobalValues({ walletBalance: catalogue.balance });

    const rate = catalogue.exchange_rate_info;
    if (!rate.is_visible) return;
    if (rate.coins !== getExchangeRatesFromCache()?.coins) void refreshExchangeRatesFromCache();
    logScreenEvent(A.VIEWED_COIN_CONVERSION_BANNER, conversionProperties(A.TOPUP_SCREEN, rate.coins));
  }
  const load = useEffectEvent(loadCatalogue);
  useEffect(() => void load().then(() => setLoading(false)), []);
  useRetryFailedLoad(error !== null, loadCatalogue);

  return { isLoading, catalogue: data };
}
