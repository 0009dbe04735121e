import { wait } from '@/core/utils/values';
import type { ChannelState, ChatMessage } from '@/platform/kits/chatService/contract';
import { createChannelFeed } from './channelFeed';
import { lastLineOf, lastTimeOf } from './rowTexts';

const message = (id: string) => ({ id, user: { id: 'peer' } }) as ChatMessage;
const row = (channelId: string, lastId: string, unreadCount: number) =>
  ({ channelId, messages: [message(lastId)], unreadCount }) as ChannelState;

afterEach(() => jest.useRealTimers());

function setUp() {
  const listChannels = jest.fn<Promise<ChannelState[]>, []>();
  const feed = createChannelFeed({ listChannels, userID: () => 'me' });
  return { feed, listChannels, rows: () => feed.store.getState().channels };
}

test('a message that overtakes a query’s answer is not lost under it', async () => {
  const { feed, listChannels, rows } = setUp();
  listChannels.mockImplementationOnce(() => wait(5).then(() => [row('a', 'm1', 1)]));
  listChannels.mockResolvedValueOnce([row('a', 'm2', 2)]);
  const loading = feed.reload(['a']);
  feed.handle({ type: 'message', channelId: 'a', message: message('m2') });
  await loading;
  expect(rows()).toEqual([row('a', 'm2', 2)]);
});

test('a message that the answer has already is not counted again, and a failed query keeps the rows', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { feed, listChannels, rows } = setUp();
  listChannels.mockResolvedValueOnce([row('a', 'm1', 1)]).mockRejectedValueOnce(new Error('Down'));
  await feed.reload(['a']);
  feed.handle({ type: 'message', channelId: 'a', message: message('m1') });
  await feed.reload();
  expect(rows()).toEqual([row('a', 'm1', 1)]);
});

test('late events of messages that the answer has counted change nothing', async () => {
  const { feed, listChannels, rows } = setUp();
  const first = { ...message('m1'), created_at: '2024-03-01T10:00:00Z' };
  const second = { ...message('m2'), created_at: '2024-03-01T10:00:01Z' };
  const answer = [{ ...row('a', 'm2', 2), messages: [second] }];
  listChannels.mockResolvedValueOnce(answer);
  await feed.reload(['a']);
  for (const late of [first, second]) feed.handle({ type: 'message', channelId: 'a', message: late });
  expect(rows()).toEqual(answer);
});

test('who comes online while a query runs stays online under its answer', async () => {
  const { feed, listChannels, rows } = setUp();
  listChannels.mockResolvedValueOnce([{ ...row('a', 'm1', 0), members: [{ id: 'peer', online: false }] }]);
  const loading = feed.reload(['a']);
  feed.handle({ type: 'presence', user: { id: 'peer', online: true } });
  await loading;
  expect(rows()).toMatchObject([{ members: [{ online: true }] }]);
});

test('the end of the list, reached while a query runs, still brings the next page', async () => {
  const all = Array.from({ length: 25 }, (_, i) => row(`c${i}`, `m${i}`, 0));
  const feed = createChannelFeed({
    listChannels: async ({ offset, limit }) => all.slice(offset, offset + limit),
    userID: () => 'me',
  });
  await feed.reload(all.map(({ channelId }) => channelId));
  const loading = feed.reload();
  feed.loadMore();
  await loading;
  expect(feed.store.getState().channels).toEqual(all);
});

test.each([
  ['2024-03-01T00:05:00', '12:05 AM'],
  ['2024-02-29T23:59:00', 'Yesterday'],
  ['2024-02-28T23:59:00', '28/02/2024'],
  ['2023-03-01T00:05:00', '01/03/2023'],
  [undefined, ''],
])('a message of %s reads "%s"', (time, text) => {
  jest.useFakeTimers({ now: new Date('2024-03-01T00:10:00') });
  expect(lastTimeOf(time)).toBe(text);
});

test.each([
  ['Hi', -1, false, 'Hi'],
  ['Hi', 0, false, 'You blocked this buddy'],
  ['Hi', 0, true, 'You blocked this user'],
  ['Hi', 1, true, 'User blocked you'],
  ['', 1, false, ''],
])('"%s" with block status %i, host %s, reads "%s"', (text, status, isHost, line) =>
  expect(lastLineOf(text, status, isHost)).toBe(line),
);
