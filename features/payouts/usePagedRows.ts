import { useState } from 'react';
import { isAnswer, useApi } from '@/core/http/useApi';
import { useRetryFailedLoad } from '@/core/useRetryFailedLoad';
import { listOf, textOf } from '@/core/utils/values';

export interface Page<Row> {
  results?: (Row | null)[] | null;
  /** The next page's whole address. */
  next?: string | null;
}

interface Held<Row> {
  rows: Row[];
  hasMore: boolean;
  /** As it stood in the address, still encoded. */
  cursor: string;
}

const cursorIn = (address: string) => /[?&]cursor=([^&]*)/.exec(address)?.[1] ?? '';

/** Rows that moved between two requests come again, and are left out. */
export function addPage<Row extends { id?: unknown }>(
  { rows, cursor }: Held<Row>,
  page: Page<Row> | null | undefined,
): Held<Row> {
  const results = listOf(page?.results);
  const next = textOf(page?.next);
  const isNew = ({ id }: Row) => rows.every((row) => row.id !== id);
  return {
    rows: [...rows, ...results.filter(isNew)],
    hasMore: results.length > 0 && Boolean(next),
    cursor: next ? cursorIn(next) : cursor,
  };
}

const nothing = { rows: [], hasMore: true, cursor: '' };

/**
 * Gathers pages. Unlike a query's, they begin anew with the first one alone, and `pageIn` may take more from each answer,
 * as the earnings need it. A failure ends paging until `retry` or `reload`.
 */
export function usePagedRows<Row extends { id?: unknown }, Body>(
  path: (cursor: string) => string,
  pageIn: (body: Body) => Page<Row> | null | undefined,
) {
  const { API_REQUEST, loading, error } = useApi<Body>();
  const [held, setHeld] = useState<Held<Row>>(nothing);
  const [failedCursor, setFailedCursor] = useState('');

  /** Without a cursor, the first page, in place of all that is held. */
  async function fetchPage(cursor: string) {
    const result = await API_REQUEST({
      method: 'GET',
      url: path(cursor),
      requestConfig: { expectsRecord: true },
    });
    if (!isAnswer(result)) return setFailedCursor(cursor);
    const page = pageIn(result.data);
    setHeld((current) => (page ? addPage(cursor ? current : nothing, page) : { ...current, hasMore: false }));
  }

  const reload = () => fetchPage('');
  useRetryFailedLoad(error !== null && !failedCursor, reload);

  return {
    rows: held.rows,
    hasMore: held.hasMore,
    loading,
    /** Of the last load, if it failed. */
    error,
    retry: () => fetchPage(failedCursor),
    reload,
    loadNextPage: () => {
      // An empty list is at its end at once, before its first page was asked for.
      if (held.hasMore && held.cursor && !loading && !error) void fetchPage(held.cursor);
    },
  };
}

export type PagedRows<Row extends { id?: unknown }> = ReturnType<typeof usePagedRows<Row, unknown>>;
