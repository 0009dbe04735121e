import { act, renderHook } from '@testing-library/react-native';
import { createElement, type ReactNode } from 'react';
import { BOOKING_ENDED_BY, BOOKING_STATUS } from '@/constants/enums';
import { apiClient } from '@/core/http/apiClient';
import { queryClient } from '@/core/query/queryClient';
import { setGlobalValues } from '@/core/state/globalValues';
import type { VideoClient } from '@/platform/kits/videoService/contract';
import { fakeCall, OTHER, OWN_ID, type FakeCall } from '../../calls/dev/fakeCall';
import { VideoClientContext } from '../../calls/VideoClientProvider';
import { useRejoinCall } from './useRejoinCall';

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  queryClient.clear();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

async function rejoin(call: FakeCall | null, isTherapist = false) {
  setGlobalValues({ isTherapist });
  const patch = jest.spyOn(apiClient, 'patch').mockResolvedValue({ status: 200, data: {} });
  const client = call && ({ call: () => call } as unknown as VideoClient);
  const outcomes = { onFinished: jest.fn(), onJoinFailed: jest.fn() };
  const bookingData = { id: 7, external_call_id: 'call-7' };
  const hook = renderHook(() => useRejoinCall({ externalCallId: 'call-7', bookingData, ...outcomes }), {
    wrapper: ({ children }: { children: ReactNode }) =>
      createElement(VideoClientContext, { value: client }, children),
  });
  await pass(0);
  return { ...hook, ...outcomes, sent: () => patch.mock.calls.map(([, body]) => body) };
}

const finished = (ended_by: number | null) => [
  { external_call_id: 'call-7', status: BOOKING_STATUS.FINISHED, ended_by },
];

test.each([
  ['nobody', false, {}, finished(null)],
  ['the customer, elsewhere', false, { user: { id: OWN_ID } }, finished(BOOKING_ENDED_BY.CUSTOMER)],
  ['the therapist', false, { user: { id: OTHER.userId } }, finished(BOOKING_ENDED_BY.HOST)],
  ['the customer, as the therapist hears it', true, { user: { id: OTHER.userId } }, []],
])('ended by %s', async (_, isTherapist, event, expected) => {
  const call = fakeCall();
  const { sent, onFinished } = await rejoin(call, isTherapist);
  act(() => call.emit('call.ended', event));
  await pass(0);

  expect(sent()).toEqual(expected);
  expect(onFinished).toHaveBeenCalledTimes(1);
});

test('hanging up twice, and hearing of it meanwhile, is one end', async () => {
  const call = fakeCall();
  const { result, sent, onFinished } = await rejoin(call);
  act(() => {
    void result.current?.handleCallHangUp(BOOKING_ENDED_BY.SYSTEM);
    void result.current?.handleCallHangUp();
    call.emit('call.ended', { user: { id: OWN_ID } });
  });
  await pass(0);

  expect(sent()).toEqual(finished(BOOKING_ENDED_BY.SYSTEM));
  expect(onFinished).toHaveBeenCalledTimes(1);
});

test('a call that ended during the join is finished too', async () => {
  const { sent } = await rejoin(fakeCall({ hasEnded: true }));
  await pass(0);
  expect(sent()).toEqual(finished(null));
});

test.each([
  ['has ended, as a look shows, is finished', true, finished(null), 1, 0],
  ['still runs stays open', false, [], 0, 1],
])('a call that can’t be joined and %s', async (_, hasEnded, expected, finishes, failures) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const call = fakeCall({ callingState: 'idle' });
  call.join.mockRejectedValue(new Error('Not allowed'));
  call.look.mockImplementation(async () => call.state.setState({ hasEnded }));
  const { sent, onFinished, onJoinFailed } = await rejoin(call);
  await pass(0);
  expect(sent()).toEqual(expected);
  expect([onFinished, onJoinFailed].map(({ mock }) => mock.calls.length)).toEqual([finishes, failures]);
});

test('a join that completes after the screen has gone is left', async () => {
  const call = fakeCall();
  call.join.mockImplementation(() => new Promise((resolve) => setTimeout(resolve, 1000)));
  (await rejoin(call)).unmount();
  await pass(1000);
  expect(call.leave).toHaveBeenCalled();
});

test('without a video client the join fails after 15 seconds', async () => {
  const { onJoinFailed } = await rejoin(null);
  await pass(14_999);
  expect(onJoinFailed).not.toHaveBeenCalled();
  await pass(1);
  expect(onJoinFailed).toHaveBeenCalledTimes(1);
});
