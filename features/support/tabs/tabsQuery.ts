import { queryOptions } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { logError } from '@/core/errors';
import { apiClient } from '@/core/http/apiClient';
import type { SupportTabConfig } from '../types';

interface Tabs<Raw> {
  endpoint: string;
  /** With what the endpoint is asked for, if that isn't always the same. */
  addressOf?: (endpoint: string) => Promise<string>;
  transform: (tabs: Raw[]) => SupportTabConfig[];
}

/** The lists that a screen offers as tabs, asked for at every opening. */
export const tabsQuery = <Raw>({ endpoint, addressOf = async () => endpoint, transform }: Tabs<Raw>) =>
  queryOptions({
    queryKey: [QueryKeys.PaymentConfigList, { endpoint }],
    async queryFn() {
      try {
        const { data } = await apiClient.get<Raw[] | null>(await addressOf(endpoint));
        const raw = data ?? [];
        return { raw, transformed: transform(raw) };
      } catch (error) {
        logError('Error in fetcher:', error);
        throw error;
      }
    },
    refetchOnMount: 'always',
  });
