import { InfiniteQueryObserver, QueryClient } from '@tanstack/react-query';
import { apiClient } from '../http/apiClient';
import {
  cursorPagedList,
  loadNextPage,
  normalizePages,
  normalizeRawPages,
  type CursorPage,
} from './cursorPages';
import {
  getCursorBasedNextPageParamExtractCursor,
  getCursorBasedPreviousPageParamExtractCursor,
  getNextPageParamNormal,
  getPreviousPageParamNormal,
} from './pageParams';

afterEach(() => jest.restoreAllMocks());

const cursorOf = (next: string | null) => getCursorBasedNextPageParamExtractCursor({ raw: { next } });
const after = (rows: number, page_size?: unknown) =>
  getNextPageParamNormal({ raw: { results: Array.from({ length: rows }), page_size } }, [1, 2, 3]);
const before = (page?: number) => getPreviousPageParamNormal({ raw: { results: [], page } });
const rows = (...results: string[]) => ({ results });

test.each([
  ['a cursor is decoded', cursorOf('/x?cursor=abc%3D%3D&page_size=10'), 'abc=='],
  ['a plus stays', cursorOf('/x?cursor=a+b#c'), 'a+b#c'],
  ['a malformed escape stays', cursorOf('/x?cursor=%E0%A4'), '%E0%A4'],
  ['an empty cursor is passed over', cursorOf('/x?cursor=&next_cursor=2'), '2'],
  ['no cursor', cursorOf('/x?page=2'), null],
  ['no next page', cursorOf(null), null],
  [
    'the previous cursor',
    getCursorBasedPreviousPageParamExtractCursor({ raw: { previous: '?cursor=1' } }),
    '1',
  ],
  ['a full page has a next one', after(10, 10), 4],
  ['a short page ends the list', after(7, 10), null],
  ['so does a size that is no number', after(10, '10'), null],
  ['page 3 has a previous one', before(3), 2],
  ['page 1 has none', before(1), null],
  ['nor has a page without a number', before(), null],
  ['no pages', normalizePages(null), []],
  [
    'pages without rows are skipped',
    normalizePages([
      { transformed: rows('a', 'b') },
      {},
      null,
      { transformed: rows() },
      { transformed: rows('c') },
    ]),
    ['a', 'b', 'c'],
  ],
  ['raw ones too', normalizeRawPages([{ raw: {} }, { raw: rows('a') }]), ['a']],
])('%s', (_, actual, expected) => expect(actual).toEqual(expected));

test('a list follows whole addresses, and an end that is reached during a reload loses neither', async () => {
  const NEXT = 'https://api.example.com/rows/?cursor=a%3D';
  const server = { '/rows/': { results: ['old'], next: NEXT }, [NEXT]: { results: ['last'], next: null } };
  const get = jest
    .spyOn(apiClient, 'get')
    .mockImplementation(async (address) => ({ data: server[address as keyof typeof server] }));
  const list = new InfiniteQueryObserver(
    new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } }),
    cursorPagedList({ queryKey: ['rows'], path: '/rows/', transform: (page: CursorPage<string>) => page }),
  );
  const stop = list.subscribe(() => {});
  await list.refetch();

  server['/rows/'] = { results: ['new'], next: NEXT };
  void list.refetch();
  await loadNextPage(list.getCurrentResult());
  await loadNextPage(list.getCurrentResult());

  expect(normalizePages(list.getCurrentResult().data?.pages)).toEqual(['new', 'last']);
  expect(get.mock.calls.map(([address]) => address)).toEqual(['/rows/', '/rows/', NEXT]);
  stop();
});
