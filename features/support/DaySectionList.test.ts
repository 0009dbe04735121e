import { render } from '@testing-library/react-native';
import { createElement } from 'react';
import { DaySectionList } from './DaySectionList';

test('a new page draws its own rows only', () => {
  const renderRow = jest.fn(() => createElement('Row'));
  const rows = ['a', 'b', 'c'].map((id) => ({ id }));
  const listOfFirst = (count: number) =>
    createElement(DaySectionList<{ id: string }>, {
      sections: [{ title: 'Today', data: rows.slice(0, count) }],
      query: {} as never,
      renderRow,
      empty: createElement('None'),
    });
  const list = render(listOfFirst(2));
  list.rerender(listOfFirst(3));
  expect(renderRow.mock.calls).toEqual(rows.map((row) => [row]));
});
