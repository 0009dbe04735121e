import type { Page } from '@playwright/test';
import { bubble, enterChat, field, openConversation, send, usedChat, write } from './support/chatting';
import { stopClock, whileTimePasses } from './support/clock';
import { button, sheet } from './support/steps';
import { type Backend, expect, test } from './support/test';

const SEND = 'POST /local-chat/send';
const LIMIT_REACHED = 'Message limit reached! Awaiting user response.';
const NOT_SENT = 'Message not sent. Please try again.';

const stored = (backend: Backend) => backend.chatBetween('customer', 'host')!;
const storedTexts = (backend: Backend) => stored(backend).messages.map(({ text }) => text);

async function chooseFromMenu(page: Page, entry: string) {
  await button(page, 'More options').click();
  await page.getByRole('menuitem', { name: entry }).click();
}

test('one free message and two coins: label, price, offer, refusal, and the counts after leaving', async ({
  app,
  page,
  backend,
}) => {
  backend.change('customer', {
    wallet: { balance: 2 },
    chat: { free_message_balance: 1, coins_per_message: 1 },
  });
  await page.clock.install();
  const channelId = await enterChat(app, backend, 'customer', 'host');
  const label = page.getByText(/^Free messages left/);
  const price = page.getByText('1 coin/msg');
  await expect(label).toHaveText('Free messages left = 1');

  await write(page, 'room 4');
  await expect(page.getByText('Number is not allowed')).toBeVisible();
  await expect(field(page)).toHaveValue('room 4');
  await send(page, 'free');
  await expect(label).toBeHidden();
  await expect(price).toBeVisible();

  await stopClock(page);
  await send(page, 'first paid');
  await expect(page.getByTestId('messages')).toContainText('1 coin/msg');
  await expect(price).toHaveCount(1);
  await page.clock.runFor(900);
  expect(backend.requests('GET /wallets/recharge-packages/v2/default/')).toEqual([]);
  await whileTimePasses(page, 100, () => sheet(page).isVisible()).toBe(true);
  await expect(sheet(page)).toContainText('1/message');
  await page.clock.resume();
  await app.pressBack();
  await expect(sheet(page)).toBeHidden();

  await send(page, 'second paid');
  await expect(price).toBeHidden();
  await write(page, 'one too many');
  await expect(sheet(page)).toBeVisible();
  await app.pressBack();
  await expect(field(page)).toHaveValue('one too many');

  expect(stored(backend).messages).toMatchObject([
    { text: 'free', is_free_message: true, receiverId: '5004', message_metadata: { pricing: 'standard' } },
    { text: 'first paid', is_free_message: false, userData: { preferredLanguages: [{ id: 1 }, { id: 2 }] } },
    { text: 'second paid', is_free_message: false },
  ]);
  expect(await app.eventProperties('chat_message_sent')).toMatchObject([
    { message_type: 'free', free_messages_left: 1, consecutive_message_sent_count: 1, host_id: '5004' },
    { message_type: 'paid', free_messages_left: 0, consecutive_message_sent_count: 2, message_rate: 1 },
    { message_type: 'paid', consecutive_message_sent_count: 3 },
  ]);
  expect(await app.eventProperties('chat_message_failed')).toMatchObject([
    { failure_reason: 'no balance', message_type: 'paid' },
  ]);
  // What people write to each other goes to no advertiser.
  for (const service of ['firebaseAnalytics.logEvent', 'meta.logEvent', 'moEngage.trackEvent'])
    expect(JSON.stringify(await app.calls(service))).not.toMatch(/(first|second) paid|one too many/);

  await expect(sheet(page)).toBeHidden();
  backend.change('customer', { chat: { free_message_balance: 2 } });
  await app.pressBack();
  await expect.poll(app.routes).toEqual(['HomeScreen']);
  await expect(button(page, 'Wallet: 0 coins').filter({ visible: true })).toBeVisible();
  expect(await app.eventProperties('tap_back')).toMatchObject([{ channel_id: channelId, host_id: 4 }]);
  await openConversation(app, channelId);
  await expect(label).toHaveText('Free messages left = 2');
  await expect(price).toBeHidden();

  // The network's return brings a new configuration.
  backend.change('customer', { chat: { free_message_balance: 5 } });
  await app.reconnect();
  await expect(label).toHaveText('Free messages left = 5');
});

test('the field takes 40 characters, shows what was typed and sends it trimmed, in plain letters', async ({
  app,
  page,
  backend,
}) => {
  await enterChat(app, backend, 'customer', 'host');
  await field(page).fill('   ');
  await expect(button(page, 'Send')).toBeDisabled();

  const longest = ` “I’m — ${'a'.repeat(31)} `; // as an iPhone writes it
  await field(page).fill(longest);
  await field(page).press('b');
  await expect(page.getByText('You can paste up to 40 characters')).toBeVisible();
  await expect(field(page)).toHaveValue(longest);
  await field(page).press('Enter');

  await expect.poll(() => storedTexts(backend)).toEqual([`"I'm - ${'a'.repeat(31)}`]);
  await expect(field(page)).toHaveValue('');
  await expect(field(page)).toBeFocused();
});

test('a failed message keeps its text, and is stored and charged once however often it is sent', async ({
  app,
  page,
  backend,
}) => {
  backend.change('customer', { wallet: { balance: 50 }, chat: { free_message_balance: 1 } });
  await enterChat(app, backend, 'customer', 'host');

  backend.fail(SEND, { status: 403, body: { message: 'You cannot write here' } });
  await write(page, 'hello');
  await expect(page.getByText('You cannot write here')).toBeVisible();
  await expect(field(page)).toHaveValue('hello');
  await expect(page.getByText('Free messages left = 1')).toBeVisible();
  await expect(bubble(page, 'hello')).toBeHidden();
  await button(page, 'Send').click();
  await expect(bubble(page, 'hello')).toBeVisible();

  // Neither the answer nor the socket tells of this one.
  backend.cutChat('customer');
  backend.lose(SEND, { times: 'always' });
  await write(page, 'are you there');
  await expect(page.getByText(NOT_SENT)).toBeVisible();
  await expect(field(page)).toHaveValue('are you there');
  backend.mend();
  await button(page, 'Send').click();
  await expect(bubble(page, 'are you there')).toBeVisible();

  backend.cutChat('customer', false);
  await expect(page.getByText('Reconnecting...')).toBeHidden();
  await expect(page.getByTestId('message')).toHaveText(['are you there', 'hello']);
  expect(storedTexts(backend)).toEqual(['hello', 'are you there']);
  expect(backend.person('customer').wallet.balance).toBe(45);
  expect(await app.events('chat_message_sent')).toHaveLength(2);
});

test('a failed message that turns up after all leaves the field, and is counted', async ({
  app,
  page,
  backend,
}) => {
  await enterChat(app, backend, 'customer', 'host');
  backend.cutChat('customer');
  backend.lose(SEND, { times: 'always' });
  await write(page, 'hello');
  await expect(page.getByText(NOT_SENT)).toBeVisible();
  await expect(page.getByText('Free messages left = 2')).toBeVisible(); // the server knows

  backend.cutChat('customer', false);
  await expect(bubble(page, 'hello')).toBeVisible();
  await expect(field(page)).toHaveValue('');
  await expect(page.getByText('Free messages left = 2')).toBeVisible();
  expect(await app.events('chat_message_sent')).toHaveLength(1);
});

test('a host writes two messages in a row, and two more after each answer', async ({
  app,
  page,
  backend,
  openAnother,
}) => {
  const channelId = await enterChat(app, backend, 'host', 'customer');
  await expect(button(page, 'Audio call')).toBeHidden();
  await expect(page.getByText(/^Free messages left/)).toBeHidden();
  await send(page, 'hello');
  await send(page, 'anybody');
  await write(page, 'please');
  await expect(page.getByText(LIMIT_REACHED)).toBeVisible();
  await expect(field(page)).toHaveValue('please');

  const user = await openAnother({ as: 'customer', storage: usedChat });
  await expect(button(page, 'Arjun Online')).toBeVisible();
  await openConversation(user, channelId);
  await send(user.page, 'here');
  await expect(bubble(page, 'here')).toBeVisible();
  await send(page, 'good');
  await send(page, 'tell me');
  await expect(bubble(user.page, 'tell me')).toBeVisible();
  await expect.poll(() => stored(backend).expert_consecutive_msg_count).toBe(2);

  await button(page, 'Back').click();
  await send(user.page, 'while you were away');
  await openConversation(app, channelId);
  await expect.poll(() => stored(backend).expert_consecutive_msg_count).toBe(0);
  await send(page, 'back again');

  await user.page.close();
  await expect(button(page, 'Arjun Last Active Just now')).toBeVisible();
  const last = stored(backend).messages.at(-1)!;
  expect(last).not.toHaveProperty('is_free_message');
  expect(last).toHaveProperty('hostData', {
    is_busy: false,
    sessions: { audio: { is_available: true }, video: { is_available: true } },
  });
  expect(await app.eventProperties('chat_message_failed')).toMatchObject([
    { failure_reason: 'consecutive text limit reached', consecutive_message_limit: 2, user_id: '5002' },
  ]);
});

test('a block from the header closes the conversation on both sides, and an unblock opens it', async ({
  app,
  page,
  backend,
  openAnother,
}) => {
  backend.say('host', 'customer', 'hello');
  const channelId = await enterChat(app, backend, 'customer', 'host');
  const host = await openAnother({ as: 'host', storage: usedChat });
  await openConversation(host, channelId);
  await expect(field(host.page)).toBeVisible();

  await chooseFromMenu(page, 'Block');
  await page.getByRole('radio').first().click();
  await button(sheet(page), 'Block').click();

  await expect(page.getByText('You blocked this buddy').filter({ visible: true })).toBeVisible();
  await expect(host.page.getByText('This chat is currently unavailable.')).toBeVisible();
  await expect(button(page, 'Audio call')).toBeDisabled();
  await expect(button(page, 'Priya')).toBeVisible(); // without her status
  await button(host.page, 'More options').click();
  await expect(host.page.getByRole('menuitem')).toHaveText(['Report']);
  await host.page.keyboard.press('Escape');
  for (const side of [page, host.page]) await expect(field(side)).toBeHidden();
  expect(backend.requests('POST /reporting/blocked-users/')).toMatchObject([
    { body: { accused_user: 5004, entity_type: 'chat', entity_id: stored(backend).id } },
  ]);

  await button(page, 'Back').click();
  const row = page.getByTestId('chat-row').filter({ hasText: 'You blocked this buddy' });
  await expect(row.getByText(/[AP]M$/)).toHaveCSS('opacity', '0.5');
  await row.click();
  await chooseFromMenu(page, 'Unblock');
  await expect(page.getByText('Successfully unblocked Priya')).toBeVisible();
  await send(host.page, 'welcome back');
  await send(page, 'sorry');
  expect(await app.eventProperties('tap_unblock_cta')).toMatchObject([
    { chat_id: channelId, unblocked_user_id: '5004', user_id: 5002 },
  ]);
});
