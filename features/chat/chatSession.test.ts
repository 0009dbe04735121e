import { retryingApiClient } from '@/core/http/retryingApiClient';
import { changePerson } from '@/core/state/person';
import { fetchData, saveData } from '@/core/storage/storage';
import { wait } from '@/core/utils/values';
import { recorder } from '@/platform/dev/recorder';
import { ChatTokenRefused, type TokenSource } from '@/platform/kits/chatService/contract';
import { chatLogoutSteps, disconnectChat, initializeChat } from './chatSession';
import { tokenSourceFrom } from './chatToken';
import { mayStartChat, startChat } from './startChat';

const owner = { id: '5002' };
let tried: string[];
let issue: jest.SpyInstance;

/** Our server issues these in turn; the service goes by a token's name. */
function serverIssues(...tokens: (string | undefined)[]) {
  issue = jest
    .spyOn(retryingApiClient, 'post')
    .mockImplementation(async () => ({ data: { token: tokens.shift() } }));
}
const deviceCalls = () =>
  recorder.calls.flatMap(({ name }) => /(add|remove)PushDevice/.exec(name)?.[1] ?? []);

beforeEach(async () => {
  jest.restoreAllMocks();
  jest.spyOn(console, 'error').mockImplementation();
  await changePerson(disconnectChat);
  await saveData('stream_id', owner.id);
  tried = [];
  serverIssues('good');
  recorder.answer('chatService.connect', async (_user, source: TokenSource) => {
    const token = await source();
    tried.push(token);
    if (token !== 'good') throw token === 'refused' ? new ChatTokenRefused() : new Error('Offline');
    return owner;
  });
  recorder.answer('chatService.addPushDevice', () => new Promise(() => {}));
  recorder.answer('chatService.removePushDevice', async () => {});
});

test.each<[string | null, (string | undefined)[], string[], unknown, string | null]>([
  // stored, issued, tried, result, stored afterwards
  ['good', [], ['good'], owner, 'good'],
  [null, ['good'], ['good'], owner, 'good'],
  ['refused', ['good'], ['refused', 'good'], owner, 'good'],
  ['refused', ['refused'], ['refused', 'refused'], 'Authentication Error', 'refused'],
  [null, [undefined, undefined], [], undefined, null],
  ['offline', [], ['offline'], undefined, 'offline'],
])(
  'with the token %s stored and %j issued, a start tries %j',
  async (stored, issued, expected, result, kept) => {
    await saveData('chat_token', stored);
    serverIssues(...issued);
    expect(await initializeChat().catch(({ message }) => message)).toEqual(result);
    expect([tried, issue.mock.calls.length, await fetchData('chat_token')]).toEqual([
      expected,
      issued.length,
      kept,
    ]);
  },
);

test.each([
  ['20', true, ['add', 'add']],
  ['21', true, ['remove', 'add', 'add']],
  ['21', false, ['remove', 'add', 'remove', 'add']],
])('build %s, removal works: %s; two starts do %j to the device', async (buildNumber, works, calls) => {
  recorder.answer('device.app', () => ({ buildNumber }));
  if (!works) recorder.answer('chatService.removePushDevice', () => Promise.reject(new Error('Down')));
  for (let start = 1; start <= 2; start++) {
    await initializeChat();
    await wait(5); // nobody waits for the registration
  }
  expect(deviceCalls()).toEqual(calls);
});

test('a device that couldn’t be registered for pushes is, half a minute later', async () => {
  jest.useFakeTimers();
  recorder.answer('notifications.pushToken', () => Promise.reject(new Error('No token yet')));
  await initializeChat();
  await jest.advanceTimersByTimeAsync(1000);
  recorder.answer('notifications.pushToken', async () => 'late');
  await jest.advanceTimersByTimeAsync(120_000);
  jest.useRealTimers();
  expect(deviceCalls()).toEqual(['add']);
});

test('the client gets the token at hand, then a fresh one, and that one again when there is no other', async () => {
  serverIssues('fresh', undefined);
  const source = tokenSourceFrom('at hand');
  expect([await source(), await source(), await source()]).toEqual(['at hand', 'fresh', 'fresh']);

  serverIssues('the next person’s');
  await changePerson(async () => {});
  expect(await source()).toBe('fresh');
});

test('starts that overlap share one connection; one that failed is tried again', async () => {
  expect(await Promise.all([startChat(), startChat()])).toEqual([owner, owner]);
  expect(tried).toHaveLength(1);
  await startChat(); // the faked client still has no user
  expect(tried).toHaveLength(2);
});

test('a logout during a start leaves no connection and no device behind', async () => {
  let answer!: (response: object) => void;
  issue.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  const starting = initializeChat();
  await wait(0);
  for (const step of chatLogoutSteps) await step();
  answer({ data: { token: 'good' } });
  await starting;
  expect([tried, deviceCalls()]).toEqual([[], []]);
});

test('a push registration that is under way doesn’t outlast a logout', async () => {
  let isRegistered = false;
  recorder.answer('chatService.userID', () => owner.id);
  recorder.answer('chatService.addPushDevice', () => wait(20).then(() => (isRegistered = true)));
  recorder.answer('chatService.removePushDevice', async () => (isRegistered = false));
  await initializeChat();
  await wait(5);
  for (const step of chatLogoutSteps) await step();
  await wait(20);
  expect(isRegistered).toBe(false);
});

test('a start during a logout connects nobody; the next person’s does', async () => {
  for (const step of chatLogoutSteps) await step();
  await startChat();
  expect(tried).toEqual([]);
  await changePerson(async () => {});
  expect(await startChat()).toEqual(owner);
});

test.each([
  [null, []],
  ['good', ['remove']],
  ['refused', ['remove']],
])(
  'a logout without a connection, with the token %s stored, does %j to the device',
  async (stored, calls) => {
    await saveData('chat_token', stored);
    for (const step of chatLogoutSteps) await step();
    expect(deviceCalls()).toEqual(calls);
  },
);

test.each([
  [true, 0, true],
  [false, 3, false],
  [null, 3, false],
  [undefined, 0, false],
  [undefined, 1, true],
])('the server says %s, after %i recharges: chat may start is %s', (flag, recharges, expected) =>
  expect(mayStartChat(flag, recharges)).toBe(expected),
);
