import { defaultChatConfig, type ChatConfig } from '../chatConfig';
import { createConversation } from './conversation';
import { createFakeService, settle } from './dev/fakeService';
import { createSending } from './sending';

jest.mock('@/platform/kits/crypto', () => ({ crypto: { randomUuid: () => `${Math.random()}` } }));

async function visit(config: ChatConfig, { isHost = false, priceMarker = null as string | null } = {}) {
  const service = createFakeService({ isHost });
  const conversation = createConversation(service.client, { channelType: 'messaging', channelId: 'ours' });
  const markers: string[] = [];
  const sending = createSending({
    conversation,
    isHost,
    config: { ...defaultChatConfig, ...config },
    priceMarker,
    onPriceMarker: (marker) => markers.push(marker),
  });
  conversation.listen();
  sending.followMessages();
  await conversation.refresh();

  const press = async () => (await sending.send({ user: null })).kind;
  const write = (text = 'hi') => {
    sending.draft.type(text);
    return press();
  };
  /** The next message is stored, and its answer lost. */
  const loseAnswer = (meanwhile = () => {}) => {
    const { send } = service.client;
    jest.spyOn(service.client, 'send').mockImplementationOnce(async (...args) => {
      await send(...args);
      meanwhile();
      throw new Error('timeout');
    });
  };
  return { service, conversation, sending, markers, press, write, loseAnswer };
}

const PAYING = { free_message_balance: 0, messages_remaining_count: 5 };

beforeEach(() => jest.spyOn(console, 'error').mockImplementation(() => {}));

test.each<[string, ChatConfig['regex_for_validation'], string | undefined]>([
  ['café 4', defaultChatConfig.regex_for_validation, 'Number is not allowed'],
  ['café', defaultChatConfig.regex_for_validation, 'Only english letter are allowed'],
  ['a pattern that doesn’t compile', [{ regex: '(', error_msg: 'Broken' }], undefined],
  ['the one after it', [{ regex: '(' }, { regex: 'after', error_msg: 'No' }], 'No'],
  ['no patterns', undefined, undefined],
])('the patterns’ word on "%s"', async (text, regex_for_validation, why) => {
  const { sending } = await visit({ regex_for_validation });
  sending.draft.type(text);
  expect(await sending.send({ user: null })).toMatchObject(why ? { kind: 'invalid', why } : { kind: 'sent' });
});

describe('a user', () => {
  test('is counted at the press, so that quick messages can’t overdraw', async () => {
    const { service, write } = await visit({ free_message_balance: 1, messages_remaining_count: 2 });
    expect(await Promise.all([write(), write(), write()])).toEqual(['sent', 'sent', 'noBalance']);
    expect(service.messages.map(({ is_free_message }) => is_free_message)).toEqual([true, false]);
  });

  test.each([
    ['unchanged', ['hi '], 1],
    ['changed', ['ho'], 2],
    ['written anew', ['', 'hi'], 2],
  ])('who sends a lost message again, %s', async (_, edits, stored) => {
    const { service, sending, write, press, loseAnswer } = await visit({});
    loseAnswer();
    expect(await write('hi')).toBe('failed');
    for (const text of edits) sending.draft.type(text);
    expect(await press()).toBe('sent');
    expect(service.messages).toHaveLength(stored);
    expect(sending.counts.getState()).toEqual({ free: 2, remaining: 2 });
  });

  test('hears of no failure when the message itself has come back', async () => {
    const { service, sending, write, loseAnswer } = await visit({});
    loseAnswer(() => service.emit({ type: 'message', channelId: 'ours', message: service.messages[0]! }));
    expect(await write()).toBe('sent');
    expect(sending.draft.text()).toBe('');
  });

  test.each([
    ['is taken out of the field', [], ''],
    ['leaves a changed text alone', ['hi there'], 'hi there'],
  ])('is counted once for a failed message that turns up, which %s', async (_, edits, text) => {
    const { service, conversation, sending, write, loseAnswer } = await visit({});
    loseAnswer();
    expect(await write('hi')).toBe('failed');
    for (const edit of edits) sending.draft.type(edit);
    service.emit({ type: 'message', channelId: 'ours', message: service.messages[0]! });
    await conversation.refresh();
    expect([sending.counts.getState(), sending.draft.text()]).toEqual([{ free: 2, remaining: 2 }, text]);
  });

  test('keeps newer counts and a newer text when an earlier message fails', async () => {
    const { sending, write, loseAnswer } = await visit({});
    loseAnswer(() => {
      sending.configure({ free_message_balance: 1, messages_remaining_count: 9 });
      sending.draft.type('next');
    });
    await write();
    expect(sending.counts.getState()).toEqual({ free: 1, remaining: 9 });
    expect(sending.draft.text()).toBe('next');
  });

  test('who leaves while paying waits for the charge, and never sees the price again', async () => {
    const { service, sending, markers, write } = await visit(PAYING);
    const release = service.hold('send');
    void write();
    const leaving = sending.leave();
    release();
    expect(await leaving).toBe(true);
    expect(markers).toEqual([service.messages[0]!.id, '']);

    const next = await visit(PAYING, { priceMarker: '' });
    await next.write();
    expect(next.markers).toEqual([]);
  });

  test.each([
    ['a free message', {}, false],
    ['a refused one', { free_message_balance: 0, messages_remaining_count: 0 }, true],
  ])('needs the wallet again after %s', async (_, config, reloads) => {
    const { sending, write } = await visit(config);
    await write();
    expect(await sending.leave()).toBe(reloads);
  });
});

describe('a host', () => {
  const asHost = () => visit({}, { isHost: true });

  test('can’t outrun her limit while the service is slow', async () => {
    const { service, write } = await asHost();
    expect(await Promise.all([write(), write(), write()])).toEqual(['sent', 'sent', 'limitReached']);
    await settle();
    expect(service.data.expert_consecutive_msg_count).toBe(2);
  });

  test('loses no message of her run to a failure', async () => {
    const { service, write } = await asHost();
    jest.spyOn(service.client, 'send').mockRejectedValueOnce(new Error('refused'));
    expect([await write(), await write(), await write()]).toEqual(['failed', 'sent', 'sent']);
  });

  test('has a failed message counted when it turns up', async () => {
    const { service, conversation, write, loseAnswer } = await asHost();
    loseAnswer();
    await write();
    await conversation.refresh();
    await settle();
    expect(service.data.expert_consecutive_msg_count).toBe(1);
  });

  test('starts anew when the answer overtakes her own message', async () => {
    const { service, write } = await asHost();
    await write();
    const release = service.hold('send');
    const second = write();
    service.say('answer');
    release();
    await second;
    await settle();
    expect(service.data.expert_consecutive_msg_count).toBe(0);
  });

  test('starts anew when a watch finds the answer', async () => {
    const { service, conversation, write } = await asHost();
    await write();
    await write();
    await settle();
    service.store(['answer']);
    await conversation.refresh();
    await settle();
    expect([await write(), await write(), await write()]).toEqual(['sent', 'sent', 'limitReached']);
  });
});
