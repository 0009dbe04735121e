import { reloadOutdated } from '../outdated';
import { queryClient } from './queryClient';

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
