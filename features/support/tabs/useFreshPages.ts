import { useInfiniteQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { CursorPage, cursorPagedList } from '@/core/query/cursorPages';
import { queryClient } from '@/core/query/queryClient';

type PagedList<Raw extends CursorPage<unknown>, Model> = ReturnType<typeof cursorPagedList<Raw, Model>>;

/**
 * The pages of the active tab's list. What an earlier showing has loaded is forgotten, for all tabs: they are the lists
 * with the same first element in their key. A tab loaded since then shows at once.
 */
export function useFreshPages<Raw extends CursorPage<unknown>, Model>(list: PagedList<Raw, Model>) {
  // Before the first draw, not in an effect after it: the old rows would flash up.
  useState(() => queryClient.removeQueries({ queryKey: [list.queryKey[0]] }));
  return useInfiniteQuery(list);
}
