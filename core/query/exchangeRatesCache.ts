import { QueryKeys } from '@/constants/queryKeys';
import type { ExchangeRates } from '../models/wallet';
import { queryClient, type QueryPayload } from './queryClient';

export const EXCHANGE_RATES_KEY = [QueryKeys.ExchangeRates, {}] as const;

/** Never fetches. Hosts have no rate. */
export const getExchangeRatesFromCache = (): ExchangeRates | undefined =>
  queryClient.getQueryData<QueryPayload<unknown, ExchangeRates>>(EXCHANGE_RATES_KEY)?.transformed;

export async function refreshExchangeRatesFromCache(): Promise<void> {
  const [query] = queryClient.getQueryCache().findAll({ queryKey: [QueryKeys.ExchangeRates] });
  if (query) await queryClient.invalidateQueries({ queryKey: query.queryKey, exact: true });
  else console.warn('No ExchangeRates query found in cache to refresh.');
}
