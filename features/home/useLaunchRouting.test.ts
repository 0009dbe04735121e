import { renderHook } from '@testing-library/react-native';
import { GlobalStateConstants, GlobalStateSingleton } from '@/core/state/GlobalStateSingleton';
import { useLaunchRouting } from './useLaunchRouting';

test('a waiting route is followed once, after 500 ms, also when the home is made anew meanwhile', async () => {
  jest.useFakeTimers();
  const route = jest.fn();
  GlobalStateSingleton.setValue(GlobalStateConstants.ROUTING_HANDLER, route);
  const first = renderHook(useLaunchRouting);
  await jest.advanceTimersByTimeAsync(499);
  expect(route).not.toHaveBeenCalled();

  first.unmount();
  renderHook(useLaunchRouting);
  await jest.advanceTimersByTimeAsync(1);
  expect(route).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(1000);
  expect(route).toHaveBeenCalledTimes(1);
});
