import { useQuery } from '@tanstack/react-query';
import { QueryKeys } from '@/constants/queryKeys';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { apiClient } from '@/core/http/apiClient';
import { cursorPagedList, type CursorPage } from '@/core/query/cursorPages';
import { queryClient } from '@/core/query/queryClient';
import { serverNow } from '@/core/serverClock';
import { fetchData, saveData } from '@/core/storage/storage';
import { tabsQuery } from '../tabs/tabsQuery';
import { useFreshPages } from '../tabs/useFreshPages';
import type { IsArrived } from '../tickets/arrival';
import { transformTicketResponse, type RawTicket } from './ticketRows';

/** Remembers when the second tab was open, so that its badge counts only what has come since. */
export const handleResolvedTabVisit = () =>
  saveData(STORAGE_KEYS.LAST_SEEN_RESOLVED_TAB, encodeURIComponent(new Date(serverNow()).toISOString()));

const getTicketConfigList = tabsQuery('help-and-support/tickets/tabs/', async (endpoint) => {
  const lastSeen = await fetchData<string>(STORAGE_KEYS.LAST_SEEN_RESOLVED_TAB);
  // It is stored in its encoded form.
  return lastSeen ? `${endpoint}?last_seen=${lastSeen}` : endpoint;
});

export const useTicketSupportConfig = () => useQuery(getTicketConfigList);

const getTicketSupportList = (endpoint: string) =>
  cursorPagedList({
    queryKey: [QueryKeys.TicketSupportList, { endpoint }],
    path: endpoint,
    transform: transformTicketResponse,
  });

/** The tickets of one tab. */
export const useTicketSupport = (endpoint: string) => useFreshPages(getTicketSupportList(endpoint));

/** Looks for a new ticket on the first page of every tab, as the server alone knows where it stands. */
export async function hasTicket(isArrived: IsArrived): Promise<boolean> {
  const tabs = await queryClient.fetchQuery(getTicketConfigList);
  const pages = await Promise.all(
    tabs.transformed.map(({ endpoint }) =>
      apiClient.get<CursorPage<RawTicket>>(endpoint, { expectsRecord: true }),
    ),
  );
  return pages
    .flatMap(({ data }) => transformTicketResponse(data).results)
    .some(({ description, createdOn }) => isArrived(description, createdOn));
}
