import { bubble, enterChat, field, openConversation, write } from './support/chatting';
import { stopClock, whileTimePasses } from './support/clock';
import { button, sheet } from './support/steps';
import { expect, test } from './support/test';

const SEND = 'POST /local-chat/send';
const CONFIG = 'GET /chats/chats/config/';
const NOT_SENT = 'Message not sent. Please try again.';

for (const [seconds, lost, isDelayed] of [
  [5, 'message', true],
  [5, 'answer', true],
  [20, 'message', false],
  [20, 'answer', false],
  [40, 'message', false],
  [40, 'answer', false],
] as const) {
  test(`a network that is gone for ${seconds} s and takes the ${lost} along leaves one message and one charge`, async ({
    app,
    page,
    backend,
  }) => {
    backend.change('customer', { wallet: { balance: 50 }, chat: { free_message_balance: 0 } });
    await page.clock.install();
    await enterChat(app, backend, 'customer', 'host', { retryPace: 1 });
    await expect(page.getByText('5 coins/msg')).toBeVisible();
    await stopClock(page);

    if (lost === 'answer') {
      backend.cutChat('customer'); // the socket would tell of the message
      backend.lose(SEND);
      await write(page, 'are you there');
      await expect.poll(() => backend.requests(SEND)).toHaveLength(1);
    }
    await page.context().setOffline(true);
    if (lost === 'message') await write(page, 'are you there');
    await expect(page.getByText('Reconnecting...')).toBeVisible();
    for (let passed = 1; passed <= seconds; passed++) {
      await page.clock.runFor(1000);
      if (passed === 7)
        await whileTimePasses(page, 50, () => page.getByText(NOT_SENT).isVisible()).toBe(true);
    }
    await expect(field(page)).toHaveValue(isDelayed ? '' : 'are you there');

    backend.cutChat('customer', false);
    await page.context().setOffline(false);
    await page.clock.resume();
    await expect(page.getByText('Reconnecting...')).toBeHidden();
    if (lost === 'message' && !isDelayed) await button(page, 'Send').click();
    await expect(bubble(page, 'are you there')).toBeVisible();
    await expect(field(page)).toHaveValue('');
    await expect(page.getByText(NOT_SENT)).toBeHidden();
    expect(backend.chatBetween('customer', 'host')!.messages).toHaveLength(1);
    expect(backend.person('customer').wallet.balance).toBe(45);
  });
}

test('a corrected text whose first version did arrive is not charged unasked', async ({
  app,
  page,
  backend,
}) => {
  backend.change('customer', { wallet: { balance: 50 }, chat: { free_message_balance: 0 } });
  await enterChat(app, backend, 'customer', 'host');
  backend.cutChat('customer');
  backend.lose(SEND, { times: 'always' });
  await write(page, 'helo there');
  await expect(page.getByText(NOT_SENT)).toBeVisible();

  backend.mend();
  await write(page, 'hello there');
  await expect(page.getByText('Your first message was sent. Send this one too?')).toBeVisible();
  await expect(bubble(page, 'helo there')).toBeVisible();
  await expect(field(page)).toHaveValue('hello there');
  expect(backend.person('customer').wallet.balance).toBe(45);
});

test('an unsent text waits for the field, and for the next visit', async ({ app, page, backend }) => {
  const channelId = await enterChat(app, backend, 'customer', 'host', { retryPace: 1 });
  backend.cut(SEND, { times: 3 });
  await write(page, 'first');
  await field(page).fill('second');
  // On a busy machine this notice comes, and goes, before the last try has been seen.
  const isTold = expect(page.getByText(NOT_SENT)).toBeVisible();
  for (let tries = 1; tries <= 3; tries++) {
    await expect.poll(() => backend.requests(SEND)).toHaveLength(tries);
    await app.reconnect(); // a good moment for the next try
  }
  await isTold;
  await expect(field(page)).toHaveValue('second');
  await button(page, 'Send').click();
  await expect(bubble(page, 'second')).toBeVisible();
  await expect(field(page)).toHaveValue('first');

  await button(page, 'Back').click();
  await openConversation(app, channelId);
  await expect(field(page)).toHaveValue('first');
});

test('who has no coins left, against the app’s count, is told so and offered some', async ({
  app,
  page,
  backend,
}) => {
  backend.change('customer', { wallet: { balance: 50 }, chat: { free_message_balance: 0 } });
  await enterChat(app, backend, 'customer', 'host');
  backend.change('customer', { wallet: { balance: 0 } }); // spent on another phone
  await write(page, 'hello');
  await expect(sheet(page)).toContainText('5/message');
  await app.pressBack();
  await expect(field(page)).toHaveValue('hello');
});

test('without the server’s numbers nothing is called free, until they come by themselves', async ({
  app,
  page,
  backend,
}) => {
  backend.change('customer', { chat: { free_message_balance: 0 } });
  backend.fail(CONFIG, { status: 500, times: 'always' });
  await enterChat(app, backend, 'customer', 'host');
  await expect(field(page)).toBeVisible();
  await expect(page.getByText(/^Free messages left|coins?\/msg$/)).toBeHidden();
  backend.mend();
  await expect(page.getByText('5 coins/msg')).toBeVisible();
});

test('a conversation that couldn’t be marked as read is marked a moment later', async ({
  app,
  page,
  backend,
}) => {
  backend.say('host', 'customer', 'Hello');
  backend.fail('POST /local-chat/read', { status: 500 });
  await enterChat(app, backend, 'customer', 'host');
  await expect(bubble(page, 'Hello')).toBeVisible();
  await expect.poll(() => backend.chatBetween('customer', 'host')!.unreadCount).toBe(0);
});
