import { queryOptions } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { logError } from '@/core/errors';
import { apiClient } from '@/core/http/apiClient';
import { numberOf, textOf } from '@/core/utils/values';
import type { SupportTabConfig } from '../types';

type RawTab = Omit<SupportTabConfig, 'numericBadge'> & { numeric_badge?: number | null };

const transformTab = ({ id, name, icon, label, endpoint, numeric_badge }: RawTab): SupportTabConfig => ({
  id,
  name: textOf(name) ?? '',
  icon: textOf(icon),
  label: textOf(label),
  endpoint,
  numericBadge: numberOf(numeric_badge),
});

/** The lists that a screen offers as tabs, asked for at every opening: at `endpoint`, unless `addressOf` adds to it. */
export const tabsQuery = (endpoint: string, addressOf = async (path: string) => path) =>
  queryOptions({
    queryKey: [QueryKeys.PaymentConfigList, { endpoint }],
    async queryFn() {
      try {
        const { data } = await apiClient.get<(RawTab | null)[] | null>(await addressOf(endpoint));
        const raw = data ?? [];
        return { raw, transformed: raw.filter((tab) => tab !== null).map(transformTab) };
      } catch (error) {
        logError('Error in fetcher:', error);
        throw error;
      }
    },
    refetchOnMount: 'always',
  });
