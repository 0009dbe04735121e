import type { UseQueryResult } from '@tanstack/react-query';
import type { PropsWithChildren } from 'react';
import { reloadOutdated } from '@/core/outdated';
import { NoRows } from '@/ui/NoRows';

export type Load = Pick<UseQueryResult, 'isFetching' | 'isPending' | 'isFetchedAfterMount' | 'error'>;

/** Whether this visit still waits for its first answer. What has come since stays while it is loaded again. */
export const isOpening = ({ isFetching, isPending, isFetchedAfterMount }: Load) =>
  isFetching && (isPending || !isFetchedAfterMount);

/** Stands where a query's answer would. The children say that the server has sent nothing. */
export const Unloaded = ({ query, children }: PropsWithChildren<{ query: Load }>) => (
  <NoRows isLoading={isOpening(query)} error={query.error} onRetry={reloadOutdated}>
    {children}
  </NoRows>
);
