import type { QueryKey } from '@tanstack/react-query';
import { queryClient } from './queryClient';

/**
 * Changes what a query has loaded, if it has. Unlike `setQueryData` it leaves alone what the query knows of that: how old
 * it is, that it is outdated, or that the last load has failed.
 */
export function rewriteQuery<Data>(queryKey: QueryKey, change: (data: Data) => Data): void {
  const query = queryClient.getQueryCache().find<Data>({ queryKey, exact: true });
  const data = query?.state.data;
  const changed = data && change(data);
  if (changed !== data) query?.setState({ data: changed });
}
