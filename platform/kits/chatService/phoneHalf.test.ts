import { StableWSConnection, StreamChat } from 'stream-chat';
import { ChatTokenRefused, type ChatClient, type ChatEvent } from './contract';
import { chatService } from './index.native';

// The real client, with the methods that would reach the service faked.
let stream: StreamChat;
let client: ChatClient;
let getInstance: jest.SpyInstance;
let events: ChatEvent[];

const conversation = { channelType: 'messaging', channelId: 'one' };
const arjun = { id: '5002' };
const stored = { id: 'm1', text: 'Hello', type: 'regular', user: arjun };
const tokenOf = (token: string) => async () => token;
const fakeHandshake = () => jest.spyOn(stream, 'connect').mockResolvedValue({ me: arjun } as never);

beforeEach(() => {
  jest.useFakeTimers({ advanceTimers: true });
  getInstance = jest.spyOn(StreamChat, 'getInstance').mockImplementation(((key: string, options: object) => {
    stream = new StreamChat(key, { ...options, allowServerSideConnect: true });
    fakeHandshake();
    return stream;
  }) as never);
  client = chatService.client({ apiKey: 'key', backEndUrl: '' });
  events = [];
  client.onEvent((event) => events.push(event));
});
afterEach(async () => {
  await client.disconnect();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('before a connection the client isn’t made, and requests reject', async () => {
  client.pause();
  client.resume();
  await client.disconnect();
  await expect(client.watch(conversation, 25)).rejects.toThrow('Nobody is connected');
  expect(getInstance).not.toHaveBeenCalled();
});

test('somebody’s unread messages are counted without a connection', async () => {
  const token = `head.${Buffer.from(JSON.stringify({ user_id: arjun.id })).toString('base64')}.signature`;
  jest.spyOn(StreamChat.prototype, 'getUnreadCount').mockImplementation(async function (this: StreamChat) {
    // oxlint-disable-next-line no-underscore-dangle
    return { total_unread_count: this._getToken() === token ? 3 : 0 } as never;
  });
  expect(await client.unreadCountOf(arjun.id, token)).toBe(3);
  expect([client.userID(), getInstance.mock.calls]).toEqual([undefined, []]);
});

describe('connected', () => {
  beforeEach(async () => {
    await client.connect(arjun, tokenOf('first'));
    events.length = 0;
  });

  const failure = (code: number, message: string) => Object.assign(new Error(message), { code });

  test.each<[string, () => Promise<unknown>, boolean]>([
    ['stored', async () => ({ message: stored }), true],
    [
      'stored by an earlier attempt',
      () => Promise.reject(failure(4, 'a message with ID m1 already exists')),
      true,
    ],
    ['malformed', () => Promise.reject(failure(4, 'text is too long')), false],
    ['answered with an error message', async () => ({ message: { ...stored, type: 'error' } }), false],
  ])('a message that is %s', async (_, answer, isSent) => {
    const send = jest
      .spyOn(stream.channel('messaging', 'one'), 'sendMessage')
      .mockImplementation(answer as never);
    jest.spyOn(stream, 'getMessage').mockResolvedValue({ message: stored } as never);

    const result = await client.send(conversation, { id: 'm1', text: 'Hello' }).catch(() => undefined);

    expect(result).toEqual(isSent ? stored : undefined);
    expect(send).toHaveBeenCalledWith({ id: 'm1', text: 'Hello' });
  });

  test('an id that the client refuses is a rejection, not a throw', async () => {
    await expect(client.watch({ ...conversation, channelId: '../x' }, 25)).rejects.toThrow('Invalid chat id');
  });

  test('a full page has older messages behind it, even if some of it isn’t shown', async () => {
    jest.spyOn(stream.channel('messaging', 'one'), 'watch').mockResolvedValue({
      channel: { id: 'one', frozen: true },
      members: [{ user: arjun }],
      messages: [{ ...stored, id: 'm0', type: 'deleted' }, stored],
      read: [
        { user: { id: '5004' }, unread_messages: 9 },
        { user: arjun, unread_messages: 1, last_read: 'then' },
      ],
    } as never);
    expect(await client.watch(conversation, 2)).toEqual({
      channelId: 'one',
      data: { frozen: true },
      members: [arjun],
      messages: [stored],
      hasOlder: true,
      unreadCount: 1,
      lastReadAt: 'then',
    });
  });

  test.each<[object, string[]]>([
    [
      { type: 'message.new', channel_id: 'one', message: stored, total_unread_count: 0 },
      ['message', 'unreadTotal'],
    ],
    [{ type: 'notification.message_new', channel: { id: 'one' }, message: stored }, ['message']],
    [{ type: 'message.read', channel_id: 'one', user: arjun }, ['read']],
    [{ type: 'message.read', channel_id: 'one', user: { id: '5004' } }, []],
    [{ type: 'channel.updated', channel: { id: 'one' } }, ['channelData']],
    [{ type: 'user.presence.changed', user: { id: '5004' } }, ['presence']],
  ])('the event %j is told as %j', (event, types) => {
    stream.dispatchEvent(event as never);
    expect(events.map(({ type }) => type)).toEqual(types);
  });

  test('after a gap the client recovers nothing by itself', async () => {
    stream.channel('messaging', 'one');
    const query = jest.spyOn(stream, 'queryChannels').mockResolvedValue([]);
    await stream.recoverState();
    expect(query).not.toHaveBeenCalled();
  });

  test('the late report of a replaced socket doesn’t take the new one down', async () => {
    stream.wsConnection = Object.assign(new StableWSConnection({ client: stream }), { isHealthy: true });
    stream.dispatchEvent({ type: 'connection.changed', online: true });
    stream.dispatchEvent({ type: 'connection.changed', online: false });
    await jest.advanceTimersByTimeAsync(1);
    expect(events).toEqual([{ type: 'connection', isOnline: true }]);
  });

  test.each<[string, () => unknown]>([
    ['a pause', () => client.pause()],
    ['the next user’s connection', () => client.connect({ id: '5003' }, tokenOf('second'))],
  ])('a reconnect that is waiting opens no socket after %s', async (_, act) => {
    const connection = (stream.wsConnection = new StableWSConnection({ client: stream }));
    // oxlint-disable-next-line no-underscore-dangle
    void connection._reconnect({ interval: 1000 });
    await act();
    await jest.advanceTimersByTimeAsync(1500);
    expect(connection.ws).toBeUndefined();
  });

  test('the next user’s token outlives the slow end of the last one’s connection', async () => {
    jest
      .spyOn(stream, 'closeConnection')
      .mockImplementation(() => new Promise((done) => setTimeout(done, 20)));
    void client.disconnect();
    await client.connect({ id: '5003' }, tokenOf('second'));
    await jest.advanceTimersByTimeAsync(100);
    expect(stream.tokenManager.getToken()).toBe('second');
  });

  test.each([
    [JSON.stringify({ StatusCode: 401 }), true],
    ['Network down', false],
  ])(
    'a connection that fails with %s leaves nobody connected, and the next one works',
    async (message, isRefusal) => {
      fakeHandshake().mockRejectedValueOnce(new Error(message));
      const error = await client.connect(arjun, tokenOf('old')).catch((thrown: unknown) => thrown);
      expect([error instanceof ChatTokenRefused, client.userID()]).toEqual([isRefusal, undefined]);

      await client.connect(arjun, tokenOf('new'));
      expect([client.userID(), stream.tokenManager.getToken()]).toEqual(['5002', 'new']);
    },
  );

  test('nobody counts as connected during the handshake, and a disconnection calls it off', async () => {
    fakeHandshake().mockReturnValueOnce(new Promise(() => {}));
    const connecting = client.connect(arjun, tokenOf('first')).catch(() => 'called off');
    await jest.advanceTimersByTimeAsync(10);
    expect([stream.userID, client.userID()]).toEqual(['5002', undefined]);
    await client.disconnect();
    expect(await connecting).toBe('called off');
  });
});
