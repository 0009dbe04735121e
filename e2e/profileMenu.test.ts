import { TicketStatus } from '@/constants/enums';
import { STORAGE_KEYS } from '@/constants/storageKeys';
import { button, confirmLogOut } from './support/steps';
import { expect, rejects, test, type App } from './support/test';

const openTab = (app: App, name: string) => app.page.getByRole('tab', { name }).click();

async function logOut(app: App) {
  await openTab(app, 'Profile');
  await confirmLogOut(app.page);
}

const fromProfile = { source: 'profile_screen' };
const menus = {
  customer: [
    ['Wallet', 'WalletScreen'],
    ['Transactions', 'TransactionsScreen'],
    ['Language Settings', 'ProfileLanguageSettings', fromProfile],
    ['Help & Support 1 Ticket', 'HelpAndSupportCategoryScreen', fromProfile],
    ['Account Settings', 'AccountSettingScreen'],
    ['Edit profile', 'EditProfileScreen'],
  ],
  host: [
    ['Wallet', 'HostEarningsScreen'],
    ['Earnings', 'TransactionsScreen'],
    ['Certifications New', 'CertificateListingScreen'],
    ['Help & Support 1 Ticket', 'HelpAndSupportCategoryScreen', fromProfile],
    ['Account Settings', 'AccountSettingScreen'],
  ],
} as const;

for (const who of ['customer', 'host'] as const) {
  test(`every row of a ${who}’s menu leads somewhere`, async ({ app, page, backend }) => {
    backend.addTicket(who);
    backend.change(who, {
      menu: {
        enable_language_change: true,
        certification_tab: { is_visible: true, badge: { is_visible: true, text: 'New' } },
      },
    });
    await app.open({ as: who });
    await openTab(app, 'Profile');

    for (const [label, name, params] of menus[who]) {
      await button(app.page, label).click();
      await expect.poll(app.routes).toEqual(['HomeScreen', name]);
      expect(await app.params()).toEqual(params);
      await app.pressBack();
    }
    await page.getByRole('link', { name: 'Help & Support' }).click();
    await expect.poll(app.routes).toEqual(['HomeScreen', 'HelpAndSupportCategoryScreen']);

    expect(await app.events('tap_help_and_support')).toMatchObject([
      { properties: { is_host: who === 'host', active_ticket_count: 1, label: 'help_and_support_flow' } },
    ]);
    expect(await app.events('tap_certifications_cta')).toHaveLength(who === 'host' ? 1 : 0);
  });
}

for (const [who, row] of [
  ['customer', 'Language Settings'],
  ['host', 'Certifications'],
] as const) {
  test(`a ${who}’s menu opens with the row “${row}”, which would else move others under the finger`, async ({
    app,
    page,
    backend,
  }) => {
    const profile = `GET /mivo/profile/${backend.person(who).id}/`;
    backend.change(who, {
      menu: {
        enable_language_change: true,
        certification_tab: { is_visible: true, badge: { is_visible: false } },
      },
    });
    await app.open({ as: who });
    await expect.poll(() => backend.requests(profile)).toMatchObject([{ status: 200 }]);

    backend.hang(profile, { times: 'always' });
    await openTab(app, 'Profile');
    await expect(button(page, row)).toBeVisible();
  });
}

test('the menu is read anew at every focus, and keeps what it knows when that fails', async ({
  app,
  page,
  backend,
}) => {
  const reads = () => backend.requests('GET /mivo/profile/4/').map(({ status }) => status);
  const refocus = async () => {
    await openTab(app, 'Call Logs');
    await openTab(app, 'Profile');
  };
  backend.change('host', { menu: { certification_tab: { is_visible: false } } });
  await app.open({ as: 'host', storage: { name: 'priya rao' } });
  await expect.poll(reads).toEqual([200]);
  await openTab(app, 'Profile');
  await expect(page.getByRole('heading', { name: 'Priya Rao', exact: true })).toBeVisible();
  await expect(page.getByText('Version 1.0.0 (1)')).toBeVisible();
  await expect.poll(reads).toEqual([200, 200]);
  await expect(page.getByText('Certifications')).toBeHidden();

  backend.addTicket('host');
  backend.addTicket('host', { status: TicketStatus.ACTION_PENDING });
  backend.addTicket('host', { status: TicketStatus.RESOLVED });
  backend.change('host', {
    menu: { certification_tab: { is_visible: true, badge: { is_visible: false } } },
  });
  await refocus();
  await expect(button(app.page, 'Certifications')).toBeVisible();
  await expect(button(app.page, 'Help & Support 2 Tickets')).toBeVisible();
  expect(reads()).toHaveLength(3);

  backend.fail('GET /mivo/profile/4/', { status: 500, times: 'always' });
  await refocus();
  await expect.poll(() => reads().slice(3)).toEqual([500, 500]);
  await expect(button(app.page, 'Certifications')).toBeVisible();
  expect(await app.events('viewed_profile_screen')).toHaveLength(3);
});

test('the profile is a route of its own too, and logs out from there', async ({ app, page }) => {
  await app.open({ as: 'therapist' });
  await app.navigate('ProfileScreen');
  await confirmLogOut(page);
  await expect.poll(app.routes).toEqual(['LoginScreen']);
});

for (const [status, words] of [
  [403, 'Error in logging out, please try again'],
  [500, 'No answer came. Please try again.'],
  [202, 'No answer came. Please try again.'],
] as const) {
  test(`a logout that is answered with ${status} leaves the person signed in`, async ({
    app,
    page,
    backend,
  }) => {
    backend.fail('POST /login/otp/logout/', { status });
    await app.open({ as: 'customer' });
    const { access } = await app.storage();
    await logOut(app);

    await expect(page.getByText(words)).toBeVisible();
    await expect(page.getByRole('dialog')).toBeHidden();
    expect(await app.storage()).toMatchObject({ access });
    expect(await app.calls('appsFlyer.anonymizeUser')).toEqual([]);
    await page.reload();
    await expect(button(app.page, 'Wallet: 240 coins')).toBeVisible();
  });
}

for (const times of [1, 'always'] as const) {
  test(`a logout whose answer gets lost (${times}) cleans up all the same`, async ({
    app,
    page,
    backend,
  }) => {
    backend.lose('POST /login/otp/logout/', { times });
    await app.open({ as: 'host' });
    await expect.poll(backend.openSockets).not.toEqual([]);
    await logOut(app);

    await expect.poll(() => page.evaluate(() => devTools.globalContext().user)).toBeNull();
    expect(await app.routes()).toEqual(['LoginScreen']);
    expect(await app.storage()).not.toHaveProperty('name');
    await expect.poll(backend.openSockets).toEqual([]);
    await expect(page.getByText(/Error in logging out|No answer/)).toBeHidden();
  });
}

const keptByTheDevice = {
  tooltip_viewed: { WALLET_BALANCE_FTUE: true, EDIT_PROFILE_TOOLTIP: true },
  Chat_tooltip: { viewed: true, tapped: false },
  [STORAGE_KEYS.Call_Log_Chat_TOOLTIP]: true,
  last_interacted_notification_id: 'n1',
  [STORAGE_KEYS.PUSH_PROVIDER_UPGRADED]: true,
  viewed_daily_guideline_reminder: '2024-03-05',
  certified_badge_shown: true,
  [STORAGE_KEYS.AD_ATTRIBUTION_EVENT_ID]: 'e1',
  daily_show_count_home_screen: 1,
  last_show_date_home_screen: new Date().toISOString(),
};

for (const [when, usedChat, answers] of [
  ['after chatting', { chat_feature_used: true }, {}],
  ['although the video service fails', {}, { 'videoClient.removePushDevice': rejects() }],
] as const) {
  test(`logging out ${when} leaves only what the device keeps`, async ({ app, page, backend }) => {
    await app.open({ as: 'customer', storage: { ...keptByTheDevice, ...usedChat }, answers });
    await expect.poll(() => app.calls('videoClient.addPushDevice')).toHaveLength(1);
    await logOut(app);

    await expect.poll(app.routes).toEqual(['LoginScreen']);
    await expect(page.getByRole('dialog')).toBeHidden();
    expect(backend.requests('POST /login/otp/logout/')).toMatchObject([{ status: 200 }]);
    expect(await app.calls('appsFlyer.anonymizeUser')).toEqual([[true]]);
    expect(await app.events('tap_log_out')).toHaveLength(1);
    expect(await app.storage()).toEqual({
      ...keptByTheDevice,
      ...usedChat,
      app_open_count: 1,
      userJourneyCompleted: true,
    });
    expect(await page.evaluate(() => devTools.globalContext())).toMatchObject({
      isLoggedIn: false,
      user: null,
    });
    await expect.poll(backend.openSockets).toEqual([]);

    await page.reload();
    await expect.poll(app.routes).toEqual(['IntroSlider']);
  });
}
