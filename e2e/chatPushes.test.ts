import { MODAL_RENDER_TYPES } from '@/constants/enums';
import {
  bubble,
  chatTab,
  deliverPushes,
  displayedNotifications,
  openChatTab,
  openConversation,
  pressNotification,
  usedChat,
  waitForPushDevice,
} from './support/chatting';
import { answerCall, hangUp, ringPriya } from './support/calling';
import { askServer, button, signIn } from './support/steps';
import { expect, rejects, resolves, test, type App } from './support/test';

const IN_CONVERSATION = ['HomeScreen', 'ChatScreen'];

const openChannel = async (app: App) => (await app.params())?.channelId;
const bodiesShown = async (app: App) => (await displayedNotifications(app)).map(({ body }) => body);

const notificationFor = (channel_id: string) => ({
  id: 'n1',
  title: 'Priya',
  body: 'Hello',
  data: {
    sender: 'stream.chat',
    channel_type: 'messaging',
    channel_id,
    url: `mivo://mivo/Chat?channelType=messaging&channelId=${channel_id}`,
  },
});

test('a push shows unless its conversation is open, and a press leads there and clears the tray', async ({
  app,
  backend,
}) => {
  await app.open({ as: 'customer', storage: usedChat });
  await waitForPushDevice(app, backend, 'customer');
  await openConversation(app, backend.say('host', 'customer'));
  await expect.poll(() => app.calls('notifications.shown')).not.toEqual([]);

  backend.say('host', 'customer', 'You are reading this');
  const withMeera = backend.say('audioHost', 'customer', 'Are you there?');
  await deliverPushes(app, backend);
  await expect.poll(() => bodiesShown(app)).toEqual(['Are you there?']);

  const [notification] = await displayedNotifications(app);
  await pressNotification(app, { ...notification, id: 'n1' });
  await expect.poll(() => openChannel(app)).toBe(withMeera);
  expect(await app.routes()).toEqual(IN_CONVERSATION);
  await expect(bubble(app.page, 'Are you there?')).toBeVisible();
  await expect.poll(() => app.calls('notifications.dismiss')).toHaveLength(1);
  expect(await app.eventProperties('chat_notification_opened')).toMatchObject([
    { channel_id: withMeera, host_id: '5005', host_user_name: 'Meera' },
  ]);
});

test('during a call nothing is shown and a press is lost', async ({ app, backend, openAnother }) => {
  const host = await openAnother({ as: 'host' });
  await app.open({ as: 'customer', storage: usedChat });
  await waitForPushDevice(app, backend, 'customer');
  await ringPriya(app, backend);
  await answerCall(host, app);

  const channelId = backend.say('audioHost', 'customer', 'During the call');
  await deliverPushes(app, backend, { isBackground: true });
  await pressNotification(app, notificationFor(channelId));
  await expect.poll(() => app.events('chat_notification_received')).toHaveLength(1);
  await hangUp(app);
  await expect.poll(app.routes).toContain('ListenerFeedbackScreen');

  backend.say('audioHost', 'customer', 'After it');
  await deliverPushes(app, backend);
  await expect.poll(() => bodiesShown(app)).toEqual(['After it']);
  expect(await app.calls('links.open')).toEqual([]);
});

test('a press that starts the app opens its conversation once, though the system tells of it twice', async ({
  app,
  page,
  backend,
}) => {
  const notification = notificationFor(backend.say('host', 'customer', 'Hello'));
  await page.addInitScript((pressed) => Object.assign(globalThis, { pressed }), notification);
  await page.clock.install();
  await app.open({
    as: 'customer',
    storage: { is_chat_enabled: true },
    answers: {
      'notifications.onEvent': (listener) =>
        void listener({ type: 'press', notification: (globalThis as any).pressed }),
      'notifications.launchedBy': resolves(notification),
    },
  });
  await expect.poll(app.routes).toEqual(IN_CONVERSATION);

  await app.pressBack();
  await page.clock.runFor(2000);
  expect(await app.routes()).toEqual(['HomeScreen']);
  expect(await app.events('chat_notification_opened')).toHaveLength(1);
});

test('a pending warning comes before the start of chat and the pressed conversation', async ({
  app,
  page,
  backend,
}) => {
  const warning = page.getByRole('heading', { name: 'You have been warned' });
  const channelId = backend.say('host', 'customer', 'Hello');
  backend.discipline('customer', 'warning');
  await page.clock.install();
  await app.open({ as: 'customer' });
  await expect(warning).toBeVisible();

  await pressNotification(app, notificationFor(channelId));
  await expect(page.getByRole('progressbar', { name: 'Loading chats', includeHidden: true })).toBeAttached();
  await page.clock.runFor(2000);
  expect(await app.routes()).toEqual(['HomeScreen']);
  expect(await app.calls('chatService.connect')).toEqual([]);

  await button(page, 'Got it').click();
  await expect.poll(app.routes).toEqual(IN_CONVERSATION);
  await app.pressBack();
  await page.clock.runFor(2000);
  expect(await app.routes()).toEqual(['HomeScreen']);
  await expect(warning).toBeHidden();
});

test('a warning that can’t be skipped meets every visit of the tab, and a pressed conversation is dropped', async ({
  app,
  page,
  backend,
}) => {
  const atNotice = ['HomeScreen', 'StartUpActionModal'];
  const channelId = backend.say('host', 'customer', 'Hello');
  backend.change('customer', {
    startUp: { screen_config: { render_type: MODAL_RENDER_TYPES.WARNING, is_skippable: false } },
  });
  await page.clock.install();
  await app.open({ as: 'customer' });
  await expect.poll(app.routes).toEqual(atNotice);
  await app.pressBack();
  await expect.poll(app.routes).toEqual(['HomeScreen']);

  await pressNotification(app, notificationFor(channelId));
  await expect.poll(app.routes).toEqual(atNotice);
  expect(await app.calls('chatService.connect')).toEqual([]);

  backend.change('customer', { startUp: { screen_config: null } });
  await app.reconnect();
  await expect(async () => {
    if ((await app.routes()).length > 1) await app.pressBack();
    await expect(page.getByTestId('chat-row')).toBeVisible({ timeout: 1000 });
  }).toPass();
  await page.clock.runFor(2000);
  expect(await app.routes()).toEqual(['HomeScreen']);
});

for (const withRestart of [false, true]) {
  test(`after an expired login ${withRestart ? 'and a restart ' : ''}the next person gets none of the last one’s chats or pushes`, async ({
    app,
    page,
    backend,
  }) => {
    backend.say('host', 'customer', ['For Arjun', 'Only for him']);
    backend.say('audioHost', 'neverRecharged', 'For Neha');
    // The restart comes before the session's end has got anywhere.
    const answers = withRestart ? { 'moEngage.logout': () => new Promise(() => {}) } : {};
    await app.open({ as: 'customer', answers });
    await openChatTab(app);
    await expect(page.getByTestId('chat-row')).toHaveText([/Only for him2/]);
    await waitForPushDevice(app, backend, 'customer');

    backend.revokeTokens('customer');
    await askServer(page);
    await expect.poll(app.routes).toEqual(['LoginScreen']);
    if (withRestart) await page.reload();
    await signIn(page, '9000000003');

    await expect(chatTab(app)).toHaveText('Chat1');
    await openChatTab(app);
    await expect(page.getByTestId('chat-row')).toHaveText([/^MeeraFor Neha1/]);
    await waitForPushDevice(app, backend, 'neverRecharged');
    expect(backend.isInChat('customer')).toBe(false);

    backend.say('host', 'customer', 'Still there?');
    backend.say('host', 'neverRecharged', 'Hello Neha');
    expect(await deliverPushes(app, backend)).toMatchObject([{ body: 'Hello Neha' }]);
    await expect(page.getByTestId('chat-row')).toHaveText([/^PriyaHello Neha1/, /^Meera/]);
  });
}

test('pushes that couldn’t be taken back in any way are neither shown to the next person nor followed', async ({
  app,
  page,
  backend,
}) => {
  await app.open({ as: 'customer', storage: usedChat });
  await waitForPushDevice(app, backend, 'customer');

  backend.revokeTokens('customer');
  backend.expireChatToken('customer');
  await app.answer('notifications.dropPushToken', rejects('No network'));
  await askServer(page);
  await signIn(page, '9000000003');
  await waitForPushDevice(app, backend, 'neverRecharged');

  backend.say('host', 'customer', 'For Arjun');
  const withNeha = backend.say('host', 'neverRecharged', 'For Neha');
  const pushes = await deliverPushes(app, backend);
  expect(pushes).toHaveLength(2);
  await expect.poll(() => bodiesShown(app)).toEqual(['For Neha']);

  // iOS shows both by itself.
  for (const data of pushes) await app.emit('notifications.onOpenedPush', { data });
  await expect.poll(() => openChannel(app)).toBe(withNeha);
  expect(await app.calls('links.open')).toHaveLength(1);
});

test('a press in the background opens its conversation when the app is back, with what came meanwhile', async ({
  app,
  page,
  backend,
}) => {
  await app.open({ as: 'customer', storage: usedChat });
  await waitForPushDevice(app, backend, 'customer');
  await app.setInBackground(true);
  await expect.poll(() => backend.isInChat('customer')).toBe(false);

  backend.say('host', 'customer', 'Come back');
  await deliverPushes(app, backend, { isBackground: true });
  await expect.poll(() => bodiesShown(app)).toEqual(['Come back']);
  const [notification] = await displayedNotifications(app);
  await app.emit('notifications.onEvent', { type: 'press', notification }, true);
  await expect(page.getByRole('heading', { name: 'Chats', exact: true })).toBeVisible();
  expect(await app.routes()).toEqual(['HomeScreen']);

  await app.setInBackground(false);
  await expect(bubble(page, 'Come back')).toBeVisible();
  expect(await app.routes()).toEqual(IN_CONVERSATION);
});

test('chat doesn’t start by itself in the middle of a logout that the server has ordered', async ({
  app,
  page,
  backend,
}) => {
  await app.open({ as: 'customer', storage: usedChat });
  await waitForPushDevice(app, backend, 'customer');

  backend.change('customer', { startUp: { force_logout: true } });
  await app.answer('phoneAuth.signOut', () => new Promise(() => {}));
  await page.reload();
  await expect.poll(app.routes).toEqual(['LoginScreen']);
  expect(backend.chatDevices('customer')).toEqual([]);
  await expect.poll(() => backend.isInChat('customer')).toBe(false);
});
