import type { UseQueryResult } from '@tanstack/react-query';
import type { PropsWithChildren } from 'react';
import { reloadOutdated } from '@/core/outdated';
import { NoRows } from '@/ui/NoRows';

export type Load = Pick<UseQueryResult, 'isFetching' | 'error'>;

/** Stands where a query's answer would. The children say that the server has sent nothing. */
export const Unloaded = ({ query, children }: PropsWithChildren<{ query: Load }>) => (
  <NoRows isLoading={query.isFetching} error={query.error} onRetry={reloadOutdated}>
    {children}
  </NoRows>
);
