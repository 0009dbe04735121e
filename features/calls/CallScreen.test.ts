import { act, render } from '@testing-library/react-native';
import { createElement } from 'react';
import { BOOKING_STATUS } from '@/constants/enums';
import { CallScreen } from './CallScreen';
import { fakeCall } from './dev/fakeCall';

jest.mock('@/platform/kits/videoService/views', () => ({
  VideoScope: ({ children }: { children: unknown }) => children,
  CallContent: () => null,
}));

test('given a call, it beats every minute and hangs up in its last two seconds', async () => {
  jest.useFakeTimers();
  const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  const owner = { patchBooking: jest.fn(async () => {}), handleCallHangUp: jest.fn() };
  const given = { call: fakeCall(), bookingData: { id: 7, call_timer: 90 }, finishingBooking: false };
  render(createElement(CallScreen, { navigation: {} as never, route: { key: '' }, ...given, ...owner }));

  await pass(87);
  expect(owner.handleCallHangUp).not.toHaveBeenCalled();
  await pass(120);
  expect(owner.handleCallHangUp).toHaveBeenCalledTimes(2);
  expect(owner.patchBooking.mock.calls).toEqual([[7, BOOKING_STATUS.ONGOING]]);
});
