import { queryOptions, useQuery } from '@tanstack/react-query';
import { EventEmitterEvents } from '@/constants/appEvents';
import { apiClient } from '@/core/http/apiClient';
import type { ExchangeRates } from '@/core/models/wallet';
import { EXCHANGE_RATES_KEY } from '@/core/query/exchangeRatesCache';
import { whileFailed } from '@/core/query/queryClient';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { useAppEvent } from '@/core/useAppEvent';
import { numberOf } from '@/core/utils/values';

type RawExchangeRates = Record<'is_visible' | 'coins' | 'diamonds' | 'enable_dual_currency', unknown>;

const transformExchangeRatesResponse = (raw: RawExchangeRates): ExchangeRates => ({
  isVisible: raw.is_visible === true,
  coins: numberOf(raw.coins),
  diamonds: numberOf(raw.diamonds),
  enableDualCurrency: raw.enable_dual_currency === true,
});

export const getExchangeRates = queryOptions({
  queryKey: EXCHANGE_RATES_KEY,
  async queryFn() {
    const { data: raw } = await apiClient.get<RawExchangeRates>('/wallets/exchange-rates/');
    return { raw, transformed: transformExchangeRatesResponse(raw) };
  },
  refetchOnWindowFocus: 'always',
  refetchInterval: whileFailed, // each card's price hangs on it
});

/** Keeps a customer's rate fresh. The home screen mounts it; others read the cache. */
export function useExchangeRates() {
  const { isHost, user } = useGlobalContext('isHost', 'user');
  // Also without a token, as after a failed refresh and a restart: this request's 401 is what leads to the sign-in.
  const enabled = user !== null && !isHost;
  const query = useQuery({ ...getExchangeRates, enabled });

  const refresh = () => enabled && void query.refetch();
  useAppEvent(EventEmitterEvents.CALL_SCREEN_UNMOUNTED, refresh);
  useAppEvent(EventEmitterEvents.PAYMENT_SUCCESS, refresh);

  return query;
}

/** The cached rate, for components that must be drawn again when it changes. Never fetches. */
export const useCachedExchangeRates = () =>
  useQuery({ ...getExchangeRates, enabled: false }).data?.transformed;

export const markExchangeRateViewed = (coins_per_diamond: number) =>
  apiClient.post('/wallets/exchange-rates/mark-viewed/', { coins_per_diamond }, { untilAnswered: true });
