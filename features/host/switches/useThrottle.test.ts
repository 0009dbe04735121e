import { renderHook } from '@testing-library/react-native';
import { useThrottle } from './useThrottle';

test.each([
  ['the last call of a window runs at its end', [0, 500, 1200], ['0 at 0', '1200 at 2000']],
  ['calls far apart run at once', [0, 2500], ['0 at 0', '2500 at 2500']],
  ['a trailing run opens no window', [0, 1000, 2100], ['0 at 0', '1000 at 2000', '2100 at 2100']],
])('%s, also when the owner has gone', (_, calls, expected) => {
  jest.useFakeTimers({ now: 0 });
  const runs: string[] = [];
  const { result, unmount } = renderHook(() =>
    useThrottle((at: number) => runs.push(`${at} at ${Date.now()}`), 2000),
  );
  for (const at of calls) {
    jest.advanceTimersByTime(at - Date.now());
    result.current(at);
  }
  unmount();
  jest.runAllTimers();
  expect(runs).toEqual(expected);
});
