import type { Page } from '@playwright/test';
import { bubble, chatTab, openChatTab, usedChat } from './support/chatting';
import { button } from './support/steps';
import { expect, test } from './support/test';

const DAY = 86_400_000;
const TOKEN = 'POST /chats/token';
const CONFIG = 'GET /chats/chats/config/';

const rows = (page: Page) => page.getByTestId('chat-row');

test('chat starts from the tab, and by itself ever after; a first message brings a row and a badge', async ({
  app,
  page,
  backend,
}) => {
  await app.open({ as: 'customer' });
  await expect.poll(() => backend.requests(CONFIG)).not.toEqual([]);
  expect(backend.isInChat('customer')).toBe(false);

  await openChatTab(app);
  await expect(page.getByText('No chats yet')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Chats', exact: true })).toBeVisible();

  const channel_id = backend.say('host', 'customer', 'How was your day?');
  await expect(rows(page)).toHaveText([/^PriyaHow was your day\?1\d\d:\d\d [AP]M$/]);
  await expect(chatTab(app)).toHaveText('Chat1');
  await expect(button(page, 'Wallet: 240 coins')).toBeVisible();
  await expect
    .poll(() => app.eventProperties('chat_card_impression'))
    .toMatchObject([
      { channel_id, unread_count: 1, card_position: 0, host_id: '5004', host_user_name: 'Priya' },
    ]);
  expect(await app.eventProperties('viewed_chat_logs_screen')).toMatchObject([
    { chat_history: false },
    { chat_history: true },
  ]);

  backend.say('customer', 'host', 'Long');
  await expect(rows(page)).toHaveText([/^PriyaLong\d\d:\d\d [AP]M$/]);
  expect(await app.eventProperties('chat_message_received')).toMatchObject([
    {
      channel_id,
      host_id: '5004',
      host_locale: '1, 2',
      free_messages_left: 3,
    },
  ]);
  expect(await app.events('chat_sdk_initialized')).toHaveLength(1);

  backend.say('audioHost', 'customer', ['Hello', 'Anybody?']);
  const tokens = backend.requests(TOKEN).length;
  await page.reload();
  await expect(chatTab(app)).toHaveText('Chat2');
  expect(backend.requests(TOKEN)).toHaveLength(tokens);
});

test('who has never used chat is told of a first message too, without a connection', async ({
  app,
  backend,
}) => {
  await app.open({ as: 'host' });
  await expect.poll(() => backend.requests('POST /local-chat/unread')).toHaveLength(1);
  backend.say('customer', 'host', ['Hello', 'Anybody?']);
  await app.setInBackground(true);
  await app.setInBackground(false);
  await expect(chatTab(app)).toHaveText('Chat2');
  expect(backend.isInChat('host')).toBe(false);
  expect(backend.requests(TOKEN)).toHaveLength(1);

  await openChatTab(app);
  await expect(rows(app.page)).toHaveText([/^ArjunAnybody\?2/]);
  await expect(chatTab(app)).toHaveText('Chat2');
});

test('a conversation opens at its first unread message, clears the badge and pages back', async ({
  app,
  page,
  backend,
}) => {
  const numbered = (word: string, count: number) =>
    Array.from({ length: count }, (_, i) => `${word} ${i + 1}`);
  backend.say('host', 'customer', numbered('old', 70));
  backend.say('customer', 'host', 'Good night');
  backend.say('host', 'customer', numbered('new', 20));
  await app.open({ as: 'customer', storage: usedChat });
  await expect(chatTab(app)).toHaveText('Chat20');

  await openChatTab(app);
  await rows(page).click();
  await expect(bubble(page, 'new 1')).toBeInViewport();
  await expect(bubble(page, 'new 20')).not.toBeInViewport();
  await expect.poll(() => backend.chatBetween('customer', 'host')?.unreadCount).toBe(0);

  await page.mouse.move(200, 300);
  await expect(async () => {
    await page.mouse.wheel(0, -1500);
    await expect(bubble(page, 'old 1')).toBeInViewport({ timeout: 200 });
  }).toPass({ intervals: [50] });

  await app.pressBack();
  await expect(chatTab(app)).toHaveText('Chat');
  await expect(rows(page)).toHaveText([/^Priyanew 20\d\d:\d\d [AP]M$/]);
  expect(await app.eventProperties('tap_chat_card')).toMatchObject([{ unread_count: 20, card_position: 0 }]);
});

test('the list pages, and whoever writes goes to the top, also from a page that isn’t loaded', async ({
  app,
  page,
  backend,
}) => {
  backend.reset({ hosts: 52 });
  for (let i = 1; i <= 50; i++) backend.say(100 + i, 'customer', `from ${i}.`, { at: Date.now() - i * DAY });
  backend.say('audioHost', 'customer'); // without a message it has no row
  await app.open({ as: 'customer' });
  await openChatTab(app);
  await expect(rows(page).first()).toHaveText(/from 1\.1Yesterday$/);

  backend.say(150, 'customer', 'Remember me?');
  await expect(rows(page).first()).toHaveText(/Remember me\?2/);
  backend.say(103, 'customer', 'And me?');
  await expect(rows(page).first()).toHaveText(/And me\?2/);
  await expect(rows(page).nth(1)).toHaveText(/Remember me\?2/);
  backend.say('host', 'customer', 'We are new');
  await expect(rows(page).first()).toHaveText(/^PriyaWe are new1/);

  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 1500);
    await expect(rows(page).last()).toHaveText(/from 49\.1\d\d\/\d\d\/\d{4}$/, { timeout: 200 });
  }).toPass({ intervals: [50] });
  await expect(rows(page)).toHaveCount(51);
});

test('a row follows presence and blocks, also after a gap and after the background', async ({
  app,
  page,
  backend,
  openAnother,
}) => {
  const dot = (name: string) => rows(page).getByRole('img', { name });
  backend.say('host', 'customer', 'Hello');
  await app.open({ as: 'customer' });
  await openChatTab(app);
  await expect(dot('Offline')).toBeVisible();

  backend.cutChat('customer');
  backend.expireChatToken('customer');
  backend.say('host', 'customer', 'In the gap');
  backend.cutChat('customer', false);
  await expect(rows(page)).toHaveText([/In the gap2/]);
  await openAnother({ as: 'host', storage: usedChat });
  await expect(dot('Online')).toBeVisible();

  await app.setInBackground(true);
  await expect.poll(() => backend.isInChat('customer')).toBe(false);
  backend.say('audioHost', 'customer', 'Meanwhile');
  await app.setInBackground(false);
  await expect(rows(page)).toHaveText([/^MeeraMeanwhile1/, /^Priya/]);
  await expect(chatTab(app)).toHaveText('Chat3');

  backend.block('host', 'customer');
  await expect(rows(page).last()).toContainText('Wellness buddy blocked you');
  await expect(dot('Online')).toBeHidden();
  backend.block('host', 'customer', false);
  await expect(rows(page).last()).toContainText('In the gap');
});

test('a refused token is replaced, and a tab without a connection loads until there is one', async ({
  app,
  page,
  backend,
}) => {
  backend.say('host', 'customer', 'Hello');
  backend.cutChat('customer');
  await app.open({
    as: 'customer',
    storage: { chat_token: 'expired' },
    answers: { 'notifications.pushToken': () => new Promise(() => {}) },
  });
  await openChatTab(app);
  await expect.poll(async () => (await app.storage()).chat_token).not.toBe('expired');
  await expect(page.getByRole('progressbar', { name: 'Loading chats' })).toBeVisible();
  await expect(page.getByText('No chats yet')).toBeHidden();

  backend.cutChat('customer', false);
  await expect(rows(page)).toHaveText([/^PriyaHello1/]);
  await expect(chatTab(app)).toHaveText('Chat1');
});

test('chat that can’t connect as the app starts does so later, without a visit of its tab', async ({
  app,
  backend,
}) => {
  backend.say('host', 'customer', 'Hello');
  backend.cutChat('customer');
  await app.open({ as: 'customer', storage: usedChat });
  await expect.poll(async () => (await app.calls('chatService.connect')).length).toBeGreaterThan(1);
  backend.cutChat('customer', false);
  await expect(chatTab(app)).toHaveText('Chat1');
});

test('a tab that gets no chat token says so after a while, and can be tried again', async ({
  app,
  page,
  backend,
}) => {
  backend.say('host', 'customer', 'Hello');
  backend.fail(TOKEN, { status: 403, times: 'always' });
  await page.clock.install();
  await app.open({ as: 'customer' });
  await openChatTab(app);
  await expect(page.getByRole('progressbar', { name: 'Loading chats' })).toBeVisible();
  await page.clock.runFor(10_000);
  await expect(page.getByText('Couldn’t load your chats')).toBeVisible();

  await button(page, 'Try Again').click();
  await expect(page.getByRole('progressbar', { name: 'Loading chats' })).toBeVisible();
  backend.mend();
  await page.clock.runFor(60_000);
  await expect(rows(page)).toHaveText([/^PriyaHello1/]);
});

test('a customer for whom the server starts no chat sees none, and makes no connection', async ({
  app,
  page,
  backend,
}) => {
  backend.change('customer', { startUp: { initialize_chat_sdk: false } });
  backend.say('host', 'customer', 'Hello');
  await app.open({ as: 'customer', storage: usedChat });
  await openChatTab(app);
  await expect(page.getByText('No chats yet')).toBeVisible();
  expect(await app.calls('chatService.connect')).toEqual([]);

  backend.change('customer', { startUp: { initialize_chat_sdk: true } });
  await app.reconnect();
  await expect(rows(page)).toHaveCount(1);
});

test('a list whose query has failed mends itself, and a pull asks again', async ({ app, page, backend }) => {
  backend.say('host', 'customer', 'Hello');
  backend.fail('POST /local-chat/list', { status: 500, times: 'always' });
  await app.open({ as: 'customer' });
  await openChatTab(app);
  await expect(page.getByText('Couldn’t load your chats')).toBeVisible();
  backend.mend();
  await expect(rows(page)).toHaveText([/^PriyaHello1/]);

  backend.cutChat('customer');
  backend.say('host', 'customer', 'Unannounced');
  backend.say('audioHost', 'customer', 'So is this', { at: Date.now() + 1000 });
  await app.drag({ x: 200, y: 300 }, { y: 250 });
  await expect(rows(page)).toContainText(['So is this', 'Unannounced']);
  await expect(page.getByLabel('Refreshing')).toBeHidden();
});

test('a list that our server doesn’t give says so, and can be tried again', async ({
  app,
  page,
  backend,
}) => {
  backend.say('host', 'customer', 'Hello');
  backend.fail('GET /chats/chats/list/', { status: 502, times: 'always' });
  await app.open({ as: 'customer' });
  await openChatTab(app);
  await expect(page.getByText('Couldn’t load your chats')).toBeVisible();
  backend.mend();
  await button(page, 'Try Again').click();
  await expect(rows(page)).toHaveText([/^PriyaHello1/]);
});

test('a row that stood overnight reads "Yesterday"', async ({ app, page, backend }) => {
  backend.changeWorld({ settings: { tellsTime: false } });
  const evening = new Date('2024-03-01T12:00:00Z').getTime();
  backend.say('host', 'customer', 'Good night', { at: evening });
  await app.open({ as: 'customer' });
  await page.clock.setFixedTime(evening);
  await openChatTab(app);
  await expect(rows(page)).toHaveText([/[AP]M$/]);

  await app.setInBackground(true);
  await page.clock.setFixedTime(evening + DAY);
  await app.setInBackground(false);
  await expect(rows(page)).toHaveText([/Yesterday$/]);
});
