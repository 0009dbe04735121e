import { QueryObserver } from '@tanstack/react-query';
import { reloadOutdated } from '../outdated';
import { queryClient, whileFailed } from './queryClient';

test.each([
  [-3_600_000, 2],
  [-1000, 1],
  [1000, 1],
])(
  'after a clock has moved by %i ms, what was loaded before it is asked for %i times in all',
  async (ms, times) => {
    jest.useFakeTimers();
    const load = jest.fn(async () => 'answer');
    const visit = () => queryClient.fetchQuery({ queryKey: ['visited', ms], queryFn: load });
    reloadOutdated();
    await visit();

    jest.setSystemTime(Date.now() + ms);
    reloadOutdated(); // as when somebody comes back from the settings
    await visit();
    expect(load).toHaveBeenCalledTimes(times);
  },
);

test('what has no "Try Again" is loaded again by itself until it is there, and then left alone', async () => {
  jest.useFakeTimers();
  const load = jest
    .fn(async () => 'answer')
    .mockRejectedValueOnce('down')
    .mockRejectedValueOnce('down');
  const shown = new QueryObserver(queryClient, {
    queryKey: ['tabs'],
    queryFn: load,
    refetchInterval: whileFailed,
  });
  const leave = shown.subscribe(() => {});
  await jest.advanceTimersByTimeAsync(60_000);
  leave();
  expect(shown.getCurrentResult().data).toBe('answer');
  expect(load).toHaveBeenCalledTimes(3);
});
