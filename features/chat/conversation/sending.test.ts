import { retryPace } from '@/core/http/retries';
import { MessageRefused } from '@/platform/kits/chatService/contract';
import { defaultChatConfig, type ChatConfig } from '../chatConfig';
import { createConversation } from './conversation';
import { createFakeService, settle } from './dev/fakeService';
import { createDraft } from './input/draft';
import { createUnsent } from './input/unsent';
import { createSending } from './sending';

jest.mock('@/platform/kits/crypto', () => ({ crypto: { randomUuid: () => `${Math.random()}` } }));

const NUMBERS: ChatConfig = { free_message_balance: 3, messages_remaining_count: 3 };

async function visit(
  config: ChatConfig,
  {
    isHost = false,
    priceMarker = null as string | null,
    service = createFakeService({ isHost }),
    unsent = createUnsent(),
  } = {},
) {
  const conversation = createConversation(service.client, { channelType: 'messaging', channelId: 'ours' });
  const markers: string[] = [];
  const sending = createSending({
    conversation,
    draft: createDraft(unsent),
    isHost,
    config: { ...defaultChatConfig, ...NUMBERS, ...config },
    priceMarker,
    onPriceMarker: (marker) => markers.push(marker),
  });
  conversation.listen();
  sending.followMessages();
  const hideField = sending.draft.show();
  await conversation.refresh();

  const press = async () => (await sending.send({ user: null })).kind;
  const write = (text = 'hi') => {
    sending.draft.type(text);
    return press();
  };
  /** The next message is stored, and none of its tries is answered. */
  const loseAnswers = (meanwhile = () => {}) => {
    const { send } = service.client;
    const spy = jest.spyOn(service.client, 'send');
    for (let tries = 0; tries < 3; tries++) {
      spy.mockImplementationOnce(async (...args) => {
        await send(...args);
        meanwhile();
        throw new Error('timeout');
      });
    }
  };
  return { service, conversation, sending, markers, hideField, press, write, loseAnswers };
}

const PAYING = { free_message_balance: 0, messages_remaining_count: 5 };

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  retryPace.factor = 0;
});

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
    ['unchanged', ['hi '], ['sent', 'empty'], ['hi']],
    ['written anew', ['', 'hi'], ['sent', 'empty'], ['hi']],
    ['changed', ['hi there'], ['sentBefore', 'sent'], ['hi', 'hi there']],
  ])(
    'who sends a lost message again, %s, pays for no more than was asked for',
    async (_, edits, kinds, texts) => {
      const { service, sending, write, press, loseAnswers } = await visit({});
      loseAnswers();
      expect(await write('hi')).toBe('failed');
      for (const text of edits) sending.draft.type(text);
      expect([await press(), await press()]).toEqual(kinds);
      expect(service.messages.map(({ text }) => text)).toEqual(texts);
      expect(sending.counts.getState().free).toBe(3 - texts.length);
    },
  );

  test('isn’t asked for coins while the last ones may have paid for this very message', async () => {
    const { sending, write, press, loseAnswers } = await visit({ ...PAYING, messages_remaining_count: 1 });
    loseAnswers();
    await write();
    sending.configure({ free_message_balance: 0, messages_remaining_count: 0 });
    expect([await press(), await write('next')]).toEqual(['sent', 'noBalance']);
  });

  test('keeps a message’s id when a refusal overtakes its first try, which may yet be stored', async () => {
    const { service, write, press } = await visit({});
    const send = jest.spyOn(service.client, 'send');
    send.mockRejectedValueOnce(new Error('timeout')).mockRejectedValueOnce(new MessageRefused('Too fast'));
    expect([await write(), await press()]).toEqual(['failed', 'sent']);
    expect(new Set(send.mock.calls.map(([, { id }]) => id)).size).toBe(1);
  });

  test('whose message waits out a short gap hears nothing of it', async () => {
    const { service, write } = await visit({});
    jest.spyOn(service.client, 'send').mockRejectedValueOnce(new Error('Network down'));
    expect([await write(), service.messages.length]).toEqual(['sent', 1]);
  });

  test('whose message is refused hears why, and sends it as a new one', async () => {
    const { service, sending, press } = await visit({});
    const send = jest.spyOn(service.client, 'send').mockRejectedValueOnce(new MessageRefused('No coins'));
    sending.draft.type('hi');
    expect(await sending.send({ user: null })).toEqual({ kind: 'refused', why: 'No coins' });
    expect([sending.draft.text(), await press()]).toEqual(['hi', 'sent']);
    expect(new Set(send.mock.calls.map(([, { id }]) => id)).size).toBe(2);
  });

  test('finds an unsent text again once the next one is sent, and in the next visit', async () => {
    const unsent = createUnsent();
    const first = await visit({}, { unsent });
    first.loseAnswers(() => first.sending.draft.type('next'));
    await first.write('lost');
    first.service.messages.length = 0; // it never came through
    expect([first.sending.draft.text(), await first.press()]).toEqual(['next', 'sent']);
    expect(first.sending.draft.text()).toBe('lost');
    first.sending.draft.type('lost, edited');
    first.hideField();

    const { service } = first;
    const second = await visit({}, { unsent, service });
    expect([second.sending.draft.text(), await second.press()]).toEqual(['lost, edited', 'sent']);
    second.hideField();
    expect((await visit({}, { unsent, service })).sending.draft.text()).toBe('');
  });

  test('hears of no failure when the message itself has come back', async () => {
    const { service, sending, write, loseAnswers } = await visit({});
    loseAnswers(() => service.emit({ type: 'message', channelId: 'ours', message: service.messages[0]! }));
    expect(await write()).toBe('sent');
    expect(sending.draft.text()).toBe('');
  });

  test.each([
    ['is taken out of the field', [], ''],
    ['leaves a changed text alone', ['hi there'], 'hi there'],
  ])('is counted once for a failed message that turns up, which %s', async (_, edits, text) => {
    const { service, conversation, sending, write, loseAnswers } = await visit({});
    loseAnswers();
    expect(await write('hi')).toBe('failed');
    for (const edit of edits) sending.draft.type(edit);
    service.emit({ type: 'message', channelId: 'ours', message: service.messages[0]! });
    await conversation.refresh();
    expect([sending.counts.getState(), sending.draft.text()]).toEqual([{ free: 2, remaining: 2 }, text]);
  });

  test('keeps newer counts and a newer text when an earlier message fails', async () => {
    const { sending, write, loseAnswers } = await visit({});
    loseAnswers(() => {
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

describe('two messages in a row', () => {
  const textsOf = ({ messages }: { messages: { text: string }[] }) => messages.map(({ text }) => text);

  test.each<[string, unknown[], string[], string[]]>([
    [
      'keep their order when a request is lost',
      [new Error('Network down')],
      ['sent', 'sent'],
      ['1st', '2nd'],
    ],
    ['aren’t held up by a refusal', [new MessageRefused()], ['refused', 'sent'], ['2nd']],
    ['wait for each other when there is no answer', Array(3).fill(new Error()), ['failed', 'failed'], []],
  ])('%s', async (_, failures, kinds, texts) => {
    const { service, sending, write, press } = await visit({ regex_for_validation: [] });
    const send = jest.spyOn(service.client, 'send');
    for (const failure of failures) send.mockRejectedValueOnce(failure);
    expect(await Promise.all([write('1st'), write('2nd')])).toEqual(kinds);
    expect(textsOf(service)).toEqual(texts);

    while (sending.draft.text()) expect(await press()).toBe('sent');
    expect(textsOf(service).toSorted()).toEqual(['1st', '2nd']);
    expect(sending.counts.getState().free).toBe(1);
  });

  test('keep their order though the first visit is over', async () => {
    const first = await visit({});
    const { service } = first;
    jest.spyOn(service.client, 'send').mockRejectedValueOnce(new Error('Network down'));
    const sent = first.write('one');
    first.hideField();
    const second = await visit({}, { service });
    expect(await Promise.all([sent, second.write('two')])).toEqual(['sent', 'sent']);
    expect(textsOf(service)).toEqual(['one', 'two']);
  });

  test('come back in their order, also after another failure and in the next visit', async () => {
    const unsent = createUnsent();
    const { service, sending, hideField, write, press } = await visit({}, { unsent });
    const send = jest.spyOn(service.client, 'send').mockRejectedValue(new Error('Network down'));
    await Promise.all([write('one'), write('two')]);
    expect([sending.draft.text(), await press(), sending.draft.text()]).toEqual(['one', 'failed', 'one']);
    hideField();

    send.mockRestore();
    const next = await visit({}, { service, unsent });
    expect([await next.press(), await next.press()]).toEqual(['sent', 'sent']);
    expect(textsOf(service)).toEqual(['one', 'two']);
  });

  test.each([
    ['has waited too long', 20_000, '1', ['failed', 'failed']],
    ['has lost its person', 0, '9', ['sent', 'failed']],
  ])('the second never starts once it %s', async (_, heldMs, ownId, kinds) => {
    const { service, write } = await visit({});
    jest.useFakeTimers();
    const release = service.hold('send');
    const both = Promise.all([write('one'), write('two')]);
    service.client.userID = () => ownId;
    await jest.advanceTimersByTimeAsync(heldMs);
    release();
    jest.useRealTimers();
    expect(await both).toEqual(kinds);
    expect(textsOf(service)).toEqual(['one']);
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
    jest.spyOn(service.client, 'send').mockRejectedValueOnce(new MessageRefused());
    expect([await write(), await write(), await write()]).toEqual(['refused', 'sent', 'sent']);
  });

  test('has a failed message counted when it turns up', async () => {
    const { service, conversation, write, loseAnswers } = await asHost();
    loseAnswers();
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
