import { render } from '@testing-library/react-native';
import { createElement } from 'react';
import { memo } from './memo';
import { useTimeout } from './useTimeout';

test('a timer in a memoised component acts for its newest drawing', () => {
  jest.useFakeTimers();
  const act = jest.fn();
  const Row = memo(({ name }: { name: string }) => {
    useTimeout(() => act(name), 1000);
    return null;
  });
  render(createElement(Row, { name: 'first' })).rerender(createElement(Row, { name: 'newest' }));
  jest.runAllTimers();
  expect(act.mock.calls).toEqual([['newest']]);
});
