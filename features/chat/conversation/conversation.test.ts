import type { ChatMessage } from '@/platform/kits/chatService/contract';
import { createConversation } from './conversation';
import { createFakeService, PEER, settle } from './dev/fakeService';

const numbers = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, at) => `${from + at}`);

async function open(before: string[], unread = 0) {
  const service = createFakeService();
  service.store(before);
  service.unreadCount = unread;
  const conversation = createConversation(service.client, { channelType: 'messaging', channelId: 'ours' });
  conversation.listen();
  await conversation.refresh();
  const state = conversation.store.getState;
  const texts = () =>
    state()
      .messages.map(({ text }) => text)
      .reverse();
  const readAll = async () => {
    while (state().hasOlder) await conversation.loadOlder();
    return texts();
  };
  return { service, conversation, state, texts, readAll };
}

beforeEach(() => jest.spyOn(console, 'error').mockImplementation(() => {}));
afterEach(() => jest.useRealTimers());

test.each([
  [0, undefined],
  [3, '98'],
  [60, '41'],
])('with %d unread messages it starts at %s, noted before all is marked read', async (unread, first) => {
  const { service, state } = await open(numbers(1, 100), unread);
  expect(state().start.firstUnreadId).toBe(first);
  expect(service.unreadCount).toBe(0);
});

test('events that come twice, late or for another channel leave one message each, in order', async () => {
  const { service, texts } = await open(['1']);
  const [second, third, other] = service.store(['2', '3', 'other']) as [
    ChatMessage,
    ChatMessage,
    ChatMessage,
  ];
  for (const message of [third, second, third]) service.emit({ type: 'message', channelId: 'ours', message });
  service.emit({ type: 'message', channelId: 'theirs', message: other });
  expect(texts()).toEqual(['1', '2', '3']);
});

describe('after a gap', () => {
  test.each([
    [3, 'keeps its place', 1],
    [24, 'keeps its place', 1],
    [25, 'starts anew', 2],
    [120, 'starts anew', 2],
  ])('of %d messages all can be read, and the list %s', async (missed, _, starts) => {
    const { service, state, readAll } = await open(numbers(1, 10));
    service.store(numbers(11, 10 + missed));
    service.emit({ type: 'connection', isOnline: true });
    await settle();
    expect(await readAll()).toEqual(numbers(1, 10 + missed));
    expect(state().start.key).toBe(starts);
  });

  test('a message that came through meanwhile hides no hole', async () => {
    const { service, conversation, readAll } = await open(numbers(1, 10));
    service.emit({ type: 'connection', isOnline: false });
    service.store(numbers(11, 70));
    await conversation.send({ id: '71', text: '71' });
    service.emit({ type: 'connection', isOnline: true });
    service.say('72');
    await settle();
    expect(await readAll()).toEqual(numbers(1, 72));
  });

  test('a message from before it that is sent again hides no hole', async () => {
    const { service, conversation, readAll } = await open(numbers(1, 10));
    await service.client.send({ channelType: 'messaging', channelId: 'ours' }, { id: '11', text: '11' });
    service.store(numbers(12, 70));
    service.emit({ type: 'connection', isOnline: true });
    await settle();
    await conversation.send({ id: '11', text: '11' });
    expect(await readAll()).toEqual(numbers(1, 70));
  });

  test('an older page that was asked for before it is not joined to the new messages', async () => {
    const { service, conversation, readAll } = await open(numbers(1, 40));
    const release = service.hold('olderMessages');
    const loading = conversation.loadOlder();
    service.store(numbers(41, 100));
    service.emit({ type: 'connection', isOnline: true });
    await settle();
    release();
    await loading;
    expect(await readAll()).toEqual(numbers(1, 100));
  });

  test('a failed watch is tried again', async () => {
    const { service, texts } = await open(['1']);
    jest.useFakeTimers();
    jest.spyOn(service.client, 'watch').mockRejectedValueOnce(new Error('timeout'));
    service.store(['2']);
    service.emit({ type: 'connection', isOnline: true });
    await jest.advanceTimersByTimeAsync(3000);
    expect(texts()).toEqual(['1', '2']);
  });
});

test('an older page that fails is asked for again, by one request however often the list has asked', async () => {
  const { service, conversation, texts } = await open(numbers(1, 30));
  jest.useFakeTimers();
  const ask = jest.spyOn(service.client, 'olderMessages');
  for (let tries = 0; tries < 3; tries++) ask.mockRejectedValueOnce(new Error('timeout'));
  await conversation.loadOlder();
  await conversation.loadOlder();
  await jest.advanceTimersByTimeAsync(3000);
  expect(ask).toHaveBeenCalledTimes(3);
  await jest.advanceTimersByTimeAsync(3000);
  expect(texts()).toEqual(numbers(1, 30));
});

test('a screen that is left before its messages came marks nothing read', async () => {
  const service = createFakeService();
  service.unreadCount = 1;
  const conversation = createConversation(service.client, { channelType: 'messaging', channelId: 'ours' });
  const stop = conversation.listen();
  const opening = conversation.refresh();
  stop();
  await opening;
  expect(service.unreadCount).toBe(1);
});

test('only the peer’s presence is followed', async () => {
  const { service, state } = await open([]);
  service.emit({ type: 'presence', user: { ...PEER, online: true } });
  service.emit({ type: 'presence', user: { id: '9', online: false } });
  expect(state().peer).toMatchObject({ id: PEER.id, online: true });
});

test('a peer who leaves while their record is read is away', async () => {
  const { service, conversation, state } = await open([]);
  service.client.findUser = async () => {
    service.emit({ type: 'presence', user: { ...PEER, online: false } });
    return { ...PEER, online: true, banned: true };
  };
  await conversation.refresh();
  expect(state()).toMatchObject({ peer: { online: false }, isPeerBanned: true });
});
