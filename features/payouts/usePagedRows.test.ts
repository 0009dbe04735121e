import { addPage } from './usePagedRows';

const held = { rows: [{ id: 1 }, { id: 2 }], hasMore: true, cursor: 'a' };

test.each([
  [
    'the cursor stays encoded, and a row that is held is left out',
    { results: [{ id: 2 }, { id: 3 }], next: 'https://x/?cursor=cD0%3D&page=2' },
    { ids: [1, 2, 3], hasMore: true, cursor: 'cD0%3D' },
  ],
  ['the last page', { results: [{ id: 3 }], next: null }, { ids: [1, 2, 3], hasMore: false, cursor: 'a' }],
  [
    'an empty page ends it',
    { results: [], next: 'https://x/?cursor=b' },
    { ids: [1, 2], hasMore: false, cursor: 'b' },
  ],
  [
    'without a cursor, page one again',
    { results: [{ id: 1 }], next: 'https://x/' },
    { ids: [1, 2], hasMore: true, cursor: '' },
  ],
])('%s', (_, page, { ids, ...expected }) => {
  const { rows, ...rest } = addPage(held, page);
  expect(rows.map(({ id }) => id)).toEqual(ids);
  expect(rest).toEqual(expected);
});
