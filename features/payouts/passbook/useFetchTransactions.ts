import { useEffect, useEffectEvent } from 'react';
import { useGlobalContext } from '@/core/state/GlobalContext';
import { usePagedRows, type Page } from '../usePagedRows';
import type { PassbookEntry } from './passbookEntry';

/** The passbook's entries, newest first: loaded once, and then page by page. */
export function useFetchTransactions() {
  const { isHost } = useGlobalContext('isHost');
  const passbook = isHost ? 'experts' : 'v2/customers';
  const pages = usePagedRows<PassbookEntry, Page<PassbookEntry>>(
    (cursor) => `/wallets/passbook/${passbook}/?cursor=${cursor}`,
    (page) => page,
  );

  const loadFirst = useEffectEvent(pages.reload);
  useEffect(() => void loadFirst(), []);

  return pages;
}
