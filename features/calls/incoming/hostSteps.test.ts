import { fakeCall } from '../dev/fakeCall';
import { createHostSteps } from './hostSteps';

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'error').mockImplementation(() => {});
});

test.each([
  ['accept', 'join', 'Unable to accept call. Please try again.'],
  ['decline', 'leave', 'Unable to reject call. Please try again.'],
] as const)(
  'a host whose %s gets no answer is told, and rid of the call',
  async (step, operation, message) => {
    const call = fakeCall({ callingState: 'ringing' });
    call[operation].mockImplementationOnce(() => new Promise(() => {}));
    const showFailure = jest.fn();
    void createHostSteps(call, showFailure)[step]();
    await jest.advanceTimersByTimeAsync(20_000);
    expect(showFailure.mock.calls).toEqual([[message]]);
    expect(call.state.getState().callingState).toBe('left');
  },
);

test('a call that runs is not given up because its join is slow to answer', async () => {
  const call = fakeCall({ callingState: 'ringing' });
  call.join.mockImplementation(() => new Promise(() => call.state.setState({ callingState: 'joined' })));
  const showFailure = jest.fn();
  void createHostSteps(call, showFailure).accept();
  await jest.advanceTimersByTimeAsync(20_000);
  expect([showFailure.mock.calls, call.state.getState().callingState]).toEqual([[], 'joined']);
});

test('a farewell that fails leaves the call running, and the host can hang up again', async () => {
  const call = fakeCall();
  call.sendCustomEvent.mockRejectedValueOnce(new Error('Offline'));
  const { hangUp } = createHostSteps(call, () => {});
  await hangUp();
  expect(call.endCall).not.toHaveBeenCalled();
  await Promise.all([hangUp(), hangUp()]);
  expect(call.endCall).toHaveBeenCalledTimes(1);
});

test('a host says farewell before she ends the call', async () => {
  const call = fakeCall();
  call.sendCustomEvent.mockImplementation(async () => expect(call.endCall).not.toHaveBeenCalled());
  await createHostSteps(call, jest.fn()).hangUp();
  expect(call.sendCustomEvent.mock.calls).toEqual([
    [{ type: 'host.tavun.call.ended', payload: { message: 'Host has ended the call' } }],
  ]);
  expect(call.endCall).toHaveBeenCalledTimes(1);
});
