import { useSyncExternalStore } from 'react';
import { normalizePages } from '@/core/query/cursorPages';
import { queryClient } from '@/core/query/queryClient';
import type { SupportCallItem, TicketDetail } from '../items';
import type { SupportHome } from '../useCustomerSupportV2';

type Item = Pick<SupportCallItem, 'id' | 'ticketDetail'>;

type Loaded = { pages: { transformed: { results: Item[] } }[] } | { transformed: SupportHome } | undefined;

const itemsIn = (loaded: Loaded): Item[] =>
  loaded && 'pages' in loaded ? normalizePages(loaded.pages) : (loaded?.transformed.recentCallsSection ?? []);

const subscribe = (onChange: () => void) => queryClient.getQueryCache().subscribe(onChange);

/**
 * The ticket of a session or payment. One whose complaint arrives while the page is open is not in the row that has
 * opened it, but comes with the lists beneath, which are then loaded again. `lists` are their query keys' names.
 */
export function useTicketOf(item: Item, ...lists: unknown[]): TicketDetail | undefined {
  const listed = useSyncExternalStore(subscribe, () =>
    queryClient
      .getQueriesData<Loaded>({ type: 'active', predicate: ({ queryKey }) => lists.includes(queryKey[0]) })
      .flatMap(([, loaded]) => itemsIn(loaded))
      .find(({ id, ticketDetail }) => ticketDetail && String(id) === String(item.id)),
  );
  return item.ticketDetail ?? listed?.ticketDetail;
}
