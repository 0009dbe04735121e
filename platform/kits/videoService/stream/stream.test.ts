import type { CallEvents } from '../contract';
import { bindCall } from './bindCall';
import { bindClient, withoutTokens } from './bindClient';

/** Like the kit's observables, it tells a new listener its present value. */
function subject(value: unknown) {
  const listeners: ((value: unknown) => void)[] = [];
  return {
    next: (next: unknown) => listeners.forEach((listener) => listener(next)),
    subscribe(listener: (value: unknown) => void) {
      listeners.push(listener);
      listener(value);
      return { unsubscribe() {} };
    },
  };
}

const mockClient = {
  streamClient: { disconnectUser: jest.fn() },
  state: { calls: [] as object[], calls$: subject([]) },
  connectUser: jest.fn(),
  onRingingCall: jest.fn(),
};
jest.mock('@stream-io/video-react-native-sdk', () => ({
  ...jest.requireActual('@stream-io/video-client'),
  StreamVideoClient: jest.fn(() => mockClient),
}));

const [ME, HOST] = [{ id: '1' }, { id: '2' }];

/** As much of the kit's call as the binding reads. */
function kitCall(fields: object = {}) {
  const subjects = <Values extends object>(values: Values) =>
    Object.fromEntries(Object.entries(values).map(([name, value]) => [`${name}$`, subject(value)]));
  const listeners = new Map<string, (event: object) => void>();
  const members = [ME, HOST].map((user) => ({ user_id: user.id, user }));
  const state = subjects({
    members,
    callingState: 'ringing',
    createdBy: ME,
    custom: {},
    settings: undefined,
    session: undefined,
    endedAt: undefined,
    remoteParticipants: [],
    ownCapabilities: [],
  });
  const device = subjects({
    status: 'enabled',
    optimisticStatus: 'enabled',
    mediaStream: null,
    speakingWhileMuted: false,
  });
  return {
    ringing: true,
    state: { ...state, callingState: 'ringing', ...fields },
    camera: { state: device, disable: jest.fn(async () => {}) },
    microphone: { state: device },
    on: (name: string, listener: (event: object) => void) => (listeners.set(name, listener), () => {}),
    leave: jest.fn(async (_options?: object) => {}),
    endCall: jest.fn(),
    set: (name: string, value: unknown) => state[`${name}$`]!.next(value),
    emit: (name: string, event: object) => listeners.get(name)!(event),
  };
}

function bound() {
  const kit = kitCall();
  const call = bindCall({ call: kit } as never, ME.id, async () => {});
  const heard: unknown[] = [];
  for (const name of ['call.accepted', 'call.rejected', 'call.ended'] as (keyof CallEvents)[]) {
    call.on(name, (event) => heard.push([name, event]));
  }
  return { kit, call, heard };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  [['joining'], 'joining'],
  [['joining', 'joined', 'migrating'], 'reconnecting'],
  [['joining', 'joined', 'reconnecting', 'joining'], 'reconnecting'],
  [['joining', 'joined', 'offline'], 'offline'],
  [['left', 'idle'], 'left'],
])('the kit’s states %j read as "%s"', (states, expected) => {
  const { kit, call } = bound();
  for (const state of states) kit.set('callingState', state);
  expect(call.state.getState().callingState).toBe(expected);
});

test('a call that has been left is left again when the kit retries its join', () => {
  const { kit } = bound();
  for (const state of ['joining', 'ringing', 'left', 'idle']) kit.set('callingState', state);
  expect(kit.leave).not.toHaveBeenCalled();
  kit.set('callingState', 'joining');
  expect(kit.leave.mock.calls).toEqual([[{ reject: false }]]);
});

const TIMED_OUT = [{ reject: true, reason: 'timeout' }];
test.each<[string, (kit: ReturnType<typeof kitCall>) => unknown, unknown[]]>([
  ['nobody answers', () => {}, [TIMED_OUT]],
  [
    'the service is out of reach',
    (kit) => kit.leave.mockRejectedValueOnce(new Error('Offline')),
    [TIMED_OUT, [{ reject: false }]],
  ],
  ['the host answers', (kit) => kit.set('callingState', 'joining'), []],
])('a ring whose settings come late is timed all the same: %s', async (_, happen, leaves) => {
  const { kit } = bound();
  kit.set('settings', { video: {}, ring: { incoming_call_timeout_ms: 15_000 } });
  happen(kit);
  await jest.advanceTimersByTimeAsync(15_000);
  expect(kit.leave.mock.calls).toEqual(leaves);
});

test.each([
  ['audio_call', 1],
  ['default', 0],
])('the kit is told at the first join of a call "%s" that the camera is off: %d times', (type, times) => {
  const kit = Object.assign(kitCall(), { type });
  bindCall({ call: kit } as never, ME.id, async () => {});
  kit.set('callingState', 'joining');
  expect(kit.camera.disable).not.toHaveBeenCalled();
  // Not again: by then the call may have been switched to video.
  for (const state of ['joined', 'reconnecting', 'joined']) kit.set('callingState', state);
  expect(kit.camera.disable).toHaveBeenCalledTimes(times);
});

type Bound = ReturnType<typeof bound>;
test.each<[string, (both: Bound) => unknown, unknown[]]>([
  [
    'an acceptance and its join',
    ({ kit }) => (kit.set('callingState', 'joining'), kit.emit('call.accepted', { user: HOST })),
    [['call.accepted', { user: HOST }]],
  ],
  [
    'a join whose acceptance was lost',
    ({ kit }) => kit.set('callingState', 'joining'),
    [['call.accepted', { user: HOST }]],
  ],
  [
    'a time-out in the host’s name, and our own rejection after the kit has left',
    ({ kit }) => {
      kit.emit('call.rejected', { user: HOST, reason: 'timeout' });
      kit.set('callingState', 'left');
      kit.emit('call.rejected', { user: ME, reason: 'cancel' });
    },
    [
      ['call.rejected', { user: HOST, reason: 'timeout' }],
      ['call.rejected', { user: ME, reason: 'cancel' }],
    ],
  ],
  [
    'an end',
    ({ kit }) => (kit.set('endedAt', new Date()), kit.emit('call.ended', { user: HOST })),
    [['call.ended', { user: HOST }]],
  ],
  ['an end that was found out', ({ kit }) => kit.set('endedAt', new Date()), [['call.ended', {}]]],
  [
    'our own end, without its event',
    ({ kit, call }) => call.endCall().then(() => kit.set('endedAt', new Date())),
    [['call.ended', { user: ME }]],
  ],
])('the caller hears of %s', async (_, happen, expected) => {
  const both = bound();
  await happen(both);
  await Promise.resolve();
  expect(both.heard).toEqual(expected);
});

const login = {
  apiKey: 'key',
  hubUrl: '',
  user: { ...HOST, name: 'Priya' },
  fetchToken: async () => 'token',
};

test.each([
  ['still rings', {}, true],
  ['has ended', { endedAt: new Date() }, false],
  ['was cancelled', { session: { rejected_by: { 1: 'then' }, accepted_by: {} } }, false],
  ['was taken on another phone', { session: { rejected_by: {}, accepted_by: { 2: 'then' } } }, false],
])('a push for a call that %s', async (_, fields, rings) => {
  const kit = kitCall(fields);
  mockClient.connectUser.mockResolvedValue({});
  mockClient.state.calls = [];
  mockClient.onRingingCall.mockImplementation(async () => {
    mockClient.state.calls$.next((mockClient.state.calls = [kit]));
    return kit;
  });
  const client = bindClient(login);
  expect((await client.findRingingCall('default', '7')) !== null).toBe(rings);
  expect(client.calls.getState()).toHaveLength(rings ? 1 : 0);
  expect(kit.leave.mock.calls).toEqual(rings ? [] : [[{ reject: false }]]);
});

test('a second ring stands behind the call that runs, although the kit puts it first', () => {
  mockClient.connectUser.mockResolvedValue({});
  const { calls } = bindClient(login);
  const [first, second] = ['1', '2'].map((id) => ({ ...kitCall(), id }));
  const ids = [[first!], [second!, first!], [second!], []].map((listed) => {
    mockClient.state.calls = listed;
    mockClient.state.calls$.next(listed);
    return calls.getState().map(({ id }) => id);
  });
  expect(ids).toEqual([['1'], ['1', '2'], ['2'], []]);
});

test('a first connection that fails is tried again, until the client is disconnected', async () => {
  mockClient.connectUser.mockReset().mockRejectedValue(new Error('Down'));
  const client = bindClient(login);
  await jest.advanceTimersByTimeAsync(0);
  mockClient.connectUser.mockClear();
  await jest.advanceTimersByTimeAsync(60_000);
  await client.disconnectUser();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(mockClient.connectUser).toHaveBeenCalledTimes(2);
});

test('the log holds no token', () => {
  const text = 'wss://video/connect?api_key=k&authorization=abc&x=1 {"token":"def"} got eyJa.b-1.c_2';
  expect(withoutTokens(text)).toBe(
    'wss://video/connect?api_key=k&authorization=***&x=1 {"token":"***"} got ***',
  );
});
