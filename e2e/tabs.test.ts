import { usedChat } from './support/chatting';
import { stopClock } from './support/clock';
import { expect, resolves, test, type App, type Backend } from './support/test';

const tab = (app: App, name: string) => app.page.getByRole('tab', { name });
const selectedTab = (app: App) => app.page.getByRole('tab', { selected: true });

async function switchChat(app: App, backend: Backend, isOn: boolean) {
  backend.change('customer', { startUp: { is_chat_enabled: isOn } });
  await app.reconnect();
}

test('the Chat tab comes and goes with the switch, and the other tabs stay as they are', async ({
  app,
  page,
  backend,
}) => {
  backend.change('customer', { startUp: { is_chat_enabled: false } });
  await app.open({ as: 'customer' });
  await expect.poll(app.storage).toMatchObject({ is_chat_enabled: false });
  await expect(page.getByRole('tab')).toHaveText(['Home', 'Recent', 'Profile']);
  await tab(app, 'Profile').click();

  await switchChat(app, backend, true);
  await expect(page.getByRole('tab')).toHaveText(['Home', 'Recent', 'Chat', 'Profile']);
  await expect(selectedTab(app)).toHaveText('Profile');
  await tab(app, 'Chat').click();

  await switchChat(app, backend, false);
  await expect(page.getByRole('tab')).toHaveText(['Home', 'Recent', 'Profile']);
  await expect(selectedTab(app)).toHaveText('Home');
  expect(await app.eventProperties('tap_bottom_navigation')).toMatchObject([
    { screen_name: 'home_screen', tab_title: 'profile', tab_id: 2, unread_count: 0 },
    { screen_name: 'profile_screen', tab_title: 'chat', tab_id: 2 },
  ]);
  expect(await app.calls('device.vibrate')).toEqual([[50], [50]]);
});

test('unread messages show in full on the Chat tab; only a new count nudges', async ({ app, backend }) => {
  const write = (count: number) => backend.say('host', 'customer', Array(count).fill('Hello'));
  write(2);
  await app.open({ as: 'customer', storage: usedChat });
  await expect(tab(app, 'Chat')).toHaveText('Chat2');
  backend.say('customer', 'host', 'Hi');
  await expect(tab(app, 'Chat')).toHaveText('Chat');

  // Those of a gap are counted at once.
  for (const [more, total] of [
    [2, 2],
    [148, 150],
  ] as const) {
    backend.cutChat('customer');
    write(more);
    backend.cutChat('customer', false);
    await expect(tab(app, 'Chat')).toHaveText(`Chat${total}`);
  }
  await tab(app, 'Chat').click();

  await expect
    .poll(() => app.eventProperties('tap_bottom_navigation'))
    .toMatchObject([{ unread_count: 150 }]);
  expect(await app.eventProperties('bottom_nav_unread_nudge')).toMatchObject([
    { unread_count: 2, screen_name: 'home_screen', tab_title: 'home', tab_id: 0, category: 'impression' },
    { unread_count: 150 },
  ]);
});

test('a host has call logs with the missed calls, and earnings in place of coins', async ({
  app,
  page,
  backend,
}) => {
  backend.change('host', { startUp: { therapist_config: { is_enabled: true } } });
  for (const minutesAgo of [20, 75, 160])
    backend.addPastCall('customer', 'host', { isMissed: true, minutesAgo });
  await app.open({ as: 'host', storage: { last_missed_call_timestamp: '2020-01-01T00:00:00.000000+00:00' } });
  await expect(tab(app, 'Call Logs')).toHaveAccessibleName('Call Logs, 3 new');
  await expect
    .poll(() => app.eventProperties('bottom_nav_unread_nudge'))
    .toMatchObject([{ unread_count: 3, screen_name: 'host_home_screen' }]);

  await page.getByRole('button', { name: `₹ ${backend.person('host').host?.balance}` }).click();
  await expect.poll(app.routes).toEqual(['HomeScreen', 'HostEarningsScreen']);
  expect(backend.requests('GET /wallets/exchange-rates/')).toEqual([]);
  expect(backend.requests('GET /wallets/recharge-packages/offers/')).toEqual([]);
});

test('the balance keeps its place from tab to tab, and a notice leaves the tabs free', async ({
  app,
  page,
  backend,
}) => {
  await app.open({ as: 'host' });
  const name = `Earnings: ₹ ${backend.person('host').host?.balance}`;
  const balance = page.getByRole('button', { name }).filter({ visible: true });
  await expect(balance).toBeVisible();
  const place = await balance.boundingBox();
  for (const other of ['Call Logs', 'Chat', 'Home']) {
    await tab(app, other).click();
    await expect.poll(() => balance.boundingBox()).toEqual(place);
  }

  backend.fail('PATCH /experts/sessions/*/', { status: 400 });
  await page.getByRole('switch', { name: 'Audio' }).click();
  const bar = (await page.getByRole('tablist').boundingBox())!;
  const lowerEdge = async () => {
    const notice = (await page.getByRole('alert').boundingBox())!;
    return notice.y + notice.height;
  };
  await expect.poll(lowerEdge).toBeLessThan(bar.y);
});

test('back leads from another tab to Home, and only from there out of the app', async ({ app, page }) => {
  await app.open({ as: 'customer' });
  await tab(app, 'Recent').click();
  await tab(app, 'Profile').click();
  await app.pressBack();
  await expect(selectedTab(app)).toHaveText('Home');
  await expect.poll(() => app.events('tap_back')).toHaveLength(1);

  await app.pressBack();
  await expect(page.getByText('Press back again to exit')).toBeVisible();
});

for (const [who, target, selected] of [
  ['customer', 'Profile', 'Profile'],
  ['customer', 'Chat', 'Chat'],
  ['chatOff', 'Chat', 'Home'],
] as const) {
  test(`${who}: a link to ${target} that waited since the start ends on ${selected}, and is used up`, async ({
    app,
    page,
  }) => {
    await app.open({
      as: who,
      storage: { is_chat_enabled: who === 'customer' },
      answers: { 'links.launchUrl': resolves(`mivo://mivo/${target}`) },
    });
    await expect.poll(() => app.events('app_open_from_deep_link')).toHaveLength(1);
    await expect.poll(() => page.evaluate(() => devTools.globalContext().triggeredDeeplink)).toBeNull();
    await expect(selectedTab(app)).toHaveText(selected);

    await tab(app, 'Recent').click();
    await expect(selectedTab(app)).toHaveText('Recent');
  });
}

test('the notification that started the app opens its conversation once', async ({ app, backend }) => {
  const channelId = backend.say('host', 'customer');
  const data = { sender: 'stream.chat', channel_type: 'messaging', channel_id: channelId };
  await app.open({
    as: 'customer',
    hasClock: true,
    storage: { is_chat_enabled: true },
    answers: { 'notifications.launchedBy': resolves({ id: 'n1', data }) },
  });
  await expect.poll(app.routes).toEqual(['HomeScreen', 'ChatScreen']);
  expect(await app.params()).toEqual({
    channelType: 'messaging',
    channelId,
  });

  await app.pressBack();
  await expect(selectedTab(app)).toHaveText('Chat');
  await app.page.clock.runFor(1000);
  expect(await app.routes()).toEqual(['HomeScreen']);

  await app.page.evaluate(() => devTools.navigationRef.reset({ routes: [{ name: 'HomeScreen' }] }));
  await expect.poll(() => app.calls('notifications.launchedBy')).toHaveLength(2);
  await app.page.clock.runFor(1000);
  await expect(selectedTab(app)).toHaveText('Home');
  expect(await app.events('chat_notification_opened')).toHaveLength(1);
});

test('the wallet hint comes first, then the profile hint, which closes by itself; neither returns', async ({
  app,
  page,
}) => {
  await page.clock.install();
  await app.open({ as: 'neverRecharged', storage: { tooltip_viewed: { TOGGLE_AVAILABILITY: true } } });
  await expect(page.getByRole('tooltip')).toHaveText('Your current wallet balance is indicated here');
  await stopClock(page);
  await page.getByRole('button', { name: 'Close hint' }).click();

  const profileHint = page.getByText('You can edit your profile details here');
  await page.clock.runFor(1000); // neither a pop-up nor a card’s hint follows
  await expect(profileHint).toBeVisible();
  await page.clock.runFor(2900);
  await expect(profileHint).toBeVisible();
  await page.clock.runFor(100);
  await expect(profileHint).toBeHidden();
  await expect.poll(app.storage).toMatchObject({
    tooltip_viewed: { TOGGLE_AVAILABILITY: true, WALLET_BALANCE_FTUE: true, EDIT_PROFILE_TOOLTIP: true },
  });
  expect(await app.eventProperties('viewed_edit_profile_tooltip')).toMatchObject([{ user_id: 5003 }]);

  await page.clock.resume();
  await page.reload();
  await expect(page.getByRole('button', { name: 'Wallet: 60 coins' })).toBeVisible();
  await expect(page.getByRole('tooltip')).toHaveCount(0);
});

test('the home works without its start-up configuration, and gets the therapist tabs when that arrives', async ({
  app,
  page,
  backend,
}) => {
  backend.change('customer', { startUp: { therapist_config: { is_enabled: true } } });
  backend.fail('GET /mivo/v2/start-up-configuration/', { status: 500, times: 'always' });
  await app.open({ as: 'customer' });
  await expect.poll(() => backend.requests('GET /mivo/v2/start-up-configuration/')).toHaveLength(2);
  await expect(page.getByRole('button', { name: 'Wallet: 240 coins' })).toBeVisible();
  await expect(page.getByRole('tab')).toHaveText(['Home', 'Recent', 'Profile']);

  backend.mend();
  await switchChat(app, backend, true);
  await tab(app, 'Therapists').click();
  await expect(page.getByText('Find my therapist')).toBeVisible();
  expect(await app.events('viewed_therapist_feature')).toHaveLength(1);
});

test('banners come by priority, turn by themselves, count once and open their address', async ({
  app,
  page,
  backend,
}) => {
  const banner = (id: number, priority: number, action?: string) => ({
    id,
    priority,
    action,
    background: { url: '/pictures/banner/coins.svg' },
    inapp_webview: true,
  });
  const data = [banner(1, 1), banner(2, 5), banner(3, 3, 'https://example.com/news')];
  backend.changeWorld({ feedBanners: { data, auto_scroll_time: 600_000 } });
  await page.clock.install();
  await app.open({
    as: 'customer',
    answers: { 'links.hasInAppBrowser': resolves(true), 'links.openInApp': resolves() },
  });
  await page.getByRole('button', { name: 'Banner 1 of 3' }).click();

  await page.clock.fastForward(600_000);
  await expect(page.getByRole('img', { name: 'Page 2 of 3' })).toBeVisible();
  await page.getByRole('button', { name: 'Banner 2 of 3' }).click();
  await expect.poll(() => app.calls('links.openInApp')).toEqual([['https://example.com/news']]);

  // The same banners, in a new answer.
  await page.evaluate(() => devTools.AppEventEmitter.emit('refresh_offers'));
  await expect
    .poll(() => backend.requests('GET /wallets/recharge-packages/offers/'))
    .toMatchObject([{ status: 200 }, { status: 200 }]);
  await page.getByRole('button', { name: 'Banner 2 of 3' }).click();
  const idsOf = async (name: string) =>
    (await app.eventProperties(name)).map((event) => event.announcement_id);
  await expect.poll(() => idsOf('tap_home_feed_banner')).toEqual([2, 3, 3]);
  expect(await idsOf('viewed_home_feed_banner')).toEqual([2, 3, 1]);
});

test('a new diamond rate is stated, marked as seen, and explained on request', async ({
  app,
  page,
  backend,
}) => {
  backend.changeWorld({ exchangeRate: { is_visible: true, enable_dual_currency: true } });
  await app.open({ as: 'customer' });
  await expect(page.getByRole('img', { name: '5 coins = 1 diamond' })).toBeVisible();
  await page.getByRole('button', { name: 'Learn more' }).click();

  await expect.poll(app.routes).toEqual(['HomeScreen', 'DiamondInfoScreen']);
  await expect
    .poll(() => backend.requests('POST /wallets/exchange-rates/mark-viewed/'))
    .toMatchObject([{ body: { coins_per_diamond: 5 } }]);
  expect(await app.eventProperties('viewed_coin_conversion_banner')).toMatchObject([{ conversion_rate: 5 }]);
});
