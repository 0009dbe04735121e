import type { UseQueryResult } from '@tanstack/react-query';
import type { PropsWithChildren } from 'react';
import { reloadOutdated } from '@/core/outdated';
import { NoRows } from '@/ui/NoRows';

export type Load = Pick<UseQueryResult, 'isFetching' | 'isPending' | 'isFetchedAfterMount' | 'error'>;

/** Whether the screen still waits for the first answer since it was opened. Later loads leave in place what is shown. */
export const isOpening = ({ isFetching, isPending, isFetchedAfterMount }: Load) =>
  isFetching && (isPending || !isFetchedAfterMount);

/** In place of a query's answer: a spinner, the failure or, if the server has sent nothing, the children. */
export const Unloaded = ({ query, children }: PropsWithChildren<{ query: Load }>) => (
  <NoRows isLoading={isOpening(query)} error={query.error} onRetry={reloadOutdated}>
    {children}
  </NoRows>
);
