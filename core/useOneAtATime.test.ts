import { act, renderHook } from '@testing-library/react-native';
import { useOneAtATime } from './useOneAtATime';

beforeEach(() => jest.useFakeTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test('a second call counts only once the first has ended, whatever came of it', async () => {
  const pay = jest.fn(() => new Promise((_, reject) => setTimeout(reject, 1000, new Error('Refused'))));
  const { result } = renderHook(() => useOneAtATime(pay));
  const failed = jest.fn();
  const tap = () => void result.current[0]().catch(failed);
  act(() => {
    tap();
    tap(); // before anything is drawn
  });
  await pass(999);
  expect(result.current[1]).toBe(true);
  await pass(1);
  expect(result.current[1]).toBe(false);
  expect(failed).toHaveBeenCalledTimes(1);
  expect(pay).toHaveBeenCalledTimes(1);
  act(tap);
  expect(pay).toHaveBeenCalledTimes(2);
});

test('what is done at once, as going to a screen, is done once for a double tap', async () => {
  const go = jest.fn();
  const { result } = renderHook(() => useOneAtATime(go));
  void result.current[0]('Shop');
  await pass(350);
  void result.current[0]('Shop');
  await pass(100);
  void result.current[0]('Shop');
  expect(go.mock.calls).toEqual([['Shop'], ['Shop']]);
  expect(result.current[1]).toBe(false);
});
