import type { Page } from '@playwright/test';
import { BlockedStatus, BOOKING_SOURCE, BOOKING_STATUS } from '@/constants/enums';
import { announceCallEnd, answerCall, hangUp, untilReachable } from './support/calling';
import { stopClock, whileTimePasses } from './support/clock';
import { knownBalance, payAtGateway } from './support/paying';
import {
  button,
  chooseFromMenu,
  DAY_IN_MINUTES as DAY,
  expectDeafAtFirst,
  historyTab,
  scrollUntil,
  sheet,
  tapTwice,
  untilNoticeIsGone,
} from './support/steps';
import { expect, resolves, test, type App, type Backend } from './support/test';

const LIST = 'GET /customers/bookings/';
const [ANANYA, ROHAN, OFFLINE_IMRAN] = [101, 102, 108];
const TOOLTIP = 'Now chat with your favourite buddies!';

const rows = (page: Page) => page.getByTestId('past-session');
const rowOf = (page: Page, name: string) => rows(page).filter({ hasText: name });
const list = (page: Page) => page.getByTestId('past-sessions');

async function openRecent(app: App, options: Parameters<App['open']>[0] = {}) {
  await app.open({ as: 'customer', ...options });
  await historyTab(app.page).click();
}

/** With its second load, which comes with its connection. */
async function openLoadedRecent(app: App, backend: Backend, options?: Parameters<App['open']>[0]) {
  await openRecent(app, options);
  await expect.poll(() => backend.requests(LIST)).toHaveLength(2);
}

function addSession(backend: Backend, minutesAgo: number) {
  const created_on = new Date(Date.now() - minutesAgo * 60_000).toISOString();
  backend.addAppointment('customer', 'therapist', { status: BOOKING_STATUS.FINISHED, created_on });
}

test('two pages by day, each row with what its host offers right now', async ({ app, page, backend }) => {
  backend.addPastCall('customer', 'host', { audio: 180, video: 725, minutesAgo: 10 });
  backend.addPastCall('customer', OFFLINE_IMRAN, { minutesAgo: 20 });
  addSession(backend, DAY);
  backend.addPastCall('customer', 'audioHost', { minutesAgo: DAY + 5 });
  backend.block('customer', 'audioHost');
  for (let day = 2; day < 20; day++) backend.addPastCall('customer', ANANYA, { minutesAgo: day * DAY });
  backend.addPastCall('customer', ROHAN, { minutesAgo: 40 * DAY });
  backend.addPastCall('customer', 103, { isMissed: true });
  await openLoadedRecent(app, backend, { storage: { Call_log_Chat_tooltip: { viewed: true } } });

  await expect(list(page)).toHaveText(
    /^TodayPriya\d\d:\d\d [AP]M • 3m \+ 12m 5sImran.*5mYesterdayDr Sharma.*Start sessionMeera.*5m\d\d? \w{3} \d{4}Ananya/,
  );
  await expect(button(page, 'Chat with Imran')).toBeEnabled();
  await expect(button(rowOf(page, 'Meera'), 'Audio call with Meera')).toBeDisabled();
  await expect(rowOf(page, 'Meera').locator('img')).toHaveAttribute('src', /blocked/);
  await expect.poll(() => app.calls('screen.preventCapture')).not.toEqual([]);

  const priya = rowOf(page, 'Priya');
  backend.change('host', { host: { is_busy: true } });
  backend.change('therapist', { host: { is_busy: true } });
  await expect(button(priya, 'Chat with Priya')).toBeVisible();
  await expect(button(page, 'Start session')).toBeDisabled();
  backend.change('host', { host: { is_busy: false, sessions: { video: { is_available: false } } } });
  await expect(button(priya, 'Audio call with Priya')).toBeEnabled();
  await expect(button(priya, 'Video call with Priya')).toBeDisabled();
  await expect(rows(page).first()).toContainText('Priya');
  expect(backend.requests(LIST)).toHaveLength(2);

  await scrollUntil(rows(page), rowOf(page, 'Rohan'));
  expect(backend.requests(LIST).map(({ query }) => query)).toEqual([{}, {}, { cursor: ['20'] }]);
  await expect(page.getByText(TOOLTIP)).toBeHidden();
});

test('a host who turns busy while the next page loads stays busy', async ({ app, page, backend }) => {
  for (let call = 0; call < 21; call++) backend.addPastCall('customer', 'host', { minutesAgo: call });
  await openLoadedRecent(app, backend);
  await expect(rows(page).first()).toBeVisible();
  backend.hang(LIST);
  await scrollUntil(rows(page), () => backend.requests(LIST).length === 3);

  backend.change('host', { host: { is_busy: true } });
  await expect(button(page, 'Chat with Priya')).toHaveCount(20);
  backend.mend();
  await expect(button(page, 'Chat with Priya')).toHaveCount(21);
});

test('a call from a row is in both histories once it is over', async ({
  app,
  page,
  backend,
  openAnother,
}) => {
  backend.addPastCall('customer', 'host', { minutesAgo: DAY });
  await openRecent(app);
  const host = await openAnother({ as: 'host' });
  await historyTab(host.page).click();
  await expect(host.page.getByTestId('call-log')).toHaveCount(1);
  await untilReachable(backend, 'customer', 'host');

  await tapTwice(button(page, 'Audio call with Priya'));
  await answerCall(host, app);
  await hangUp(app);

  await expect(list(page)).toHaveText(/^TodayPriya.*YesterdayPriya/);
  await expect(host.page.getByRole('tabpanel')).toHaveText(/^TodayArjun.*YesterdayArjun/);
  expect(backend.requests('POST /bookings/bookings/')).toMatchObject([
    { body: { source: BOOKING_SOURCE.PAST_SESSION_SCREEN } },
  ]);
});

test('only the price counts: a short balance meets a recharge, which does not ask again once paid', async ({
  app,
  page,
  backend,
}) => {
  backend.addPastCall('customer', 'host');
  backend.change('customer', { wallet: { balance: 10 } }); // below the wallet's minimum
  await openRecent(app, {
    answers: { 'permissions.status': resolves('denied') },
  });
  await expect.poll(() => knownBalance(page)).toBe(10);

  await button(page, 'Audio call with Priya').click();
  await expect.poll(app.routes).toEqual(['HomeScreen', 'PermissionsGuideScreen']);
  await app.navigate('HomeScreen');

  await button(page, 'Video call with Priya').click();
  await expect(sheet(page)).toContainText('30/minVideo Call');
  expect(await app.eventProperties('tap_video_call')).toMatchObject([
    { screen_name: 'home_screen', source: BOOKING_SOURCE.PAST_SESSION_SCREEN, wallet_balance: 10 },
  ]);
  await button(page, 'Continue').click();
  await payAtGateway(page);
  await button(page, 'Back, Wallet').click();
  await expect(button(page, 'Video call with Priya')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
});

test('with two currencies, a row’s price is its diamonds at the day’s rate', async ({
  app,
  page,
  backend,
}) => {
  backend.addPastCall('customer', 'host');
  // 240 coins pay for a video minute of 30 coins, but not for its 6 diamonds at 41 each.
  backend.changeWorld({ exchangeRate: { is_visible: true, enable_dual_currency: true, coins: 41 } });
  await app.open({ as: 'customer' });
  await expect(page.getByRole('button', { name: /^Video call with Priya, 6 diamonds/ })).toBeVisible();
  await expect.poll(() => knownBalance(page)).toBe(240);
  await historyTab(page).click();

  await button(page, 'Video call with Priya').click();
  await expect(sheet(page)).toContainText('246/minVideo Call');
  await app.pressBack();
  await button(page, 'Audio call with Priya').click();
  await expect.poll(app.routes).toEqual(['HomeScreen', 'ConnectingScreenTest']);
});

test('a therapy row offers its own recharge, and with enough coins starts the session', async ({
  app,
  page,
  backend,
}) => {
  addSession(backend, 60);
  await openRecent(app);

  await button(page, 'Start session').click();
  await expect(button(page, 'Continue to pay')).toBeVisible();
  const flow = { screen_name: 'past_session_screen', label: 'therapist_customer_call_flow' };
  expect(await app.eventProperties('tap_initiate_session')).toMatchObject([
    { ...flow, host_id: 906, host_locale: 'Hindi, English', host_availability_status: 'available' },
  ]);
  await expect.poll(() => app.eventProperties('viewed_discount_offer_bottom_sheet')).toMatchObject([flow]);
  await app.pressBack();

  const { coins } = backend.person('therapist').practice!;
  await page.evaluate((walletBalance) => devTools.setGlobalValues({ walletBalance }), coins);
  await button(page, 'Start session').click();
  await expect.poll(app.routes).toEqual(['HomeScreen', 'TherapistCallScreen']);
});

test('a finger that aims at "Chat" doesn’t start the call that takes its place just then', async ({
  app,
  page,
  backend,
}) => {
  backend.addPastCall('customer', 'host');
  backend.change('host', { host: { is_busy: true } });
  await page.clock.install();
  await openRecent(app, { storage: { Call_log_Chat_tooltip: { viewed: true } } });
  const place = await button(page, 'Chat with Priya').boundingBox();
  await expect.poll(backend.openSockets).toHaveLength(3);
  await stopClock(page);
  backend.change('host', { host: { is_busy: false } });
  await expect(button(page, 'Video call with Priya')).toBeVisible();

  await expectDeafAtFirst(app, place!);
});

test('a finger that aims at the first row doesn’t call the host of a new one that takes its place just then', async ({
  app,
  page,
  backend,
}) => {
  backend.addPastCall('customer', 'audioHost', { minutesAgo: DAY });
  await page.clock.install();
  await openLoadedRecent(app, backend);
  const place = await button(page, 'Video call with Meera').boundingBox();
  await stopClock(page);
  backend.addPastCall('customer', 'host');
  await announceCallEnd(page);
  await whileTimePasses(page, 100, () => rows(page).count()).toBe(2);

  await expectDeafAtFirst(app, place!);
});

test('report with the other reason, block, fail to unblock, and unblock', async ({ app, page, backend }) => {
  const { id } = backend.addPastCall('customer', 'host');
  await openRecent(app);
  const row = rowOf(page, 'Priya');
  const all = ['Chat', 'Report', 'Block'];

  await chooseFromMenu(row, all, 'Report');
  await page.getByRole('radio').last().click();
  await page.getByRole('textbox').fill('She kept asking for my number');
  backend.cut('POST /reporting/reports/');
  await button(page.getByRole('dialog'), 'Report').click();
  await expect(page.getByText('No answer came. It may have arrived.')).toBeVisible();
  const loads = backend.requests(LIST).length;
  await button(page.getByRole('dialog'), 'Report').click();
  await expect
    .poll(() => backend.requests('POST /reporting/reports/'))
    .toMatchObject([
      {},
      {
        status: 200,
        body: {
          accused_user: 5004,
          entity_type: 'booking',
          entity_id: id,
          other_reason: 'She kept asking for my number',
        },
      },
    ]);
  await expect.poll(() => backend.requests(LIST).length).toBeGreaterThan(loads);
  expect(await app.eventProperties('tap_report_cta')).toMatchObject([
    { call_id: id, host_id: 4, user_id: 5002, audio_duration: '5m', video_duration: 0 },
  ]);

  await chooseFromMenu(row, all, 'Block');
  await page.getByRole('radio').first().click();
  backend.lose('POST /reporting/blocked-users/', { times: 'always' });
  await button(page.getByRole('dialog'), 'Block').click();
  await expect(page.getByText('Successfully blocked')).toBeVisible();
  await expect(button(row, 'Audio call with Priya')).toBeDisabled();

  await untilNoticeIsGone(page);
  backend.fail('POST /reporting/blocked-users/unblock/', { status: 400, times: 'always' });
  await chooseFromMenu(row, ['Unblock', 'Report'], 'Unblock');
  await expect(page.getByText('Something went wrong. Please try again later.')).toBeVisible();
  expect(await app.events('tap_unblock_cta')).toEqual([]);

  backend.mend();
  await untilNoticeIsGone(page);
  await chooseFromMenu(row, ['Unblock', 'Report'], 'Unblock');
  await expect(page.getByText('Successfully unblocked Priya')).toBeVisible();
  await expect(button(row, 'Audio call with Priya')).toBeEnabled();
  await expect.poll(() => app.eventProperties('tap_unblock_cta')).toMatchObject([{ source: 'past session' }]);
});

test('the chat tooltip hangs over the next row, once and for five seconds; the button opens the chat', async ({
  app,
  page,
  backend,
}) => {
  backend.addPastCall('customer', 'host', { minutesAgo: 1 });
  backend.addPastCall('customer', OFFLINE_IMRAN, { minutesAgo: 2 });
  backend.addPastCall('customer', OFFLINE_IMRAN, { minutesAgo: 3 });
  await page.clock.install();
  await app.open({ as: 'customer' });
  await expect(historyTab(page)).toBeVisible();
  await stopClock(page, 10_000);
  await historyTab(page).click();

  const tooltip = rows(page).nth(1).getByText(TOOLTIP);
  await expect(async () => {
    await page.clock.runFor(100);
    expect(await tooltip.isVisible()).toBe(true);
  }).toPass({ intervals: [20] });
  await button(page, 'Close hint').click({ trial: true }); // nothing lies over it
  await page.clock.runFor(4000);
  await expect(page.getByText(TOOLTIP)).toHaveCount(1);
  await page.clock.runFor(1100);
  await expect(page.getByText(TOOLTIP)).toBeHidden();
  expect(await app.eventProperties('viewed_chat_tooltip')).toMatchObject([
    { screen_name: 'past_session_screen' },
  ]);
  expect(await app.storage()).toMatchObject({ Call_log_Chat_tooltip: { viewed: true, tapped: true } });

  await page.clock.resume();
  await button(rows(page).nth(2), 'Chat with Imran').click();
  await expect.poll(app.routes).toEqual(['HomeScreen', 'ChatScreen']);
  await expect
    .poll(() => backend.requests('POST /chats/chats/create/'))
    .toMatchObject([{ body: { other_user_id: '5108' } }]);
  expect(await app.eventProperties('tap_chat_cta')).toMatchObject([{ host_id: 108, card_position: 2 }]);
});

test('a failed load is no empty list, and is tried again at the next visit and when the network returns', async ({
  app,
  page,
  backend,
}) => {
  backend.addPastCall('customer', 'host');
  backend.fail(LIST, { times: 'always' });
  await openRecent(app);
  await expect(page.getByRole('heading', { name: 'Couldn’t load this' })).toBeVisible();
  await page.getByRole('tab', { name: 'Home' }).click();

  const tries = backend.requests(LIST).length;
  await historyTab(page).click();
  await expect.poll(() => backend.requests(LIST).length).toBeGreaterThan(tries);
  backend.mend();
  await app.reconnect();
  await expect(rowOf(page, 'Priya')).toBeVisible();
});

test('nothing yet leads home', async ({ app, page }) => {
  await openRecent(app);
  await expect(page.getByRole('heading', { name: 'No sessions yet' })).toBeVisible();
  await button(page, 'Connect with a wellness buddy').click();
  await expect(page.getByRole('tab', { name: 'Home', selected: true })).toBeVisible();
});

test('a call that a failed load has missed is there at the next visit, although its host has moved meanwhile', async ({
  app,
  page,
  backend,
}) => {
  backend.addPastCall('customer', 'host', { minutesAgo: DAY });
  await openRecent(app);
  await expect(rows(page)).toHaveCount(1);
  await expect.poll(backend.openSockets).toHaveLength(3);

  backend.addPastCall('customer', 'host');
  backend.fail(LIST, { times: 'always' });
  await announceCallEnd(page);
  await expect.poll(() => backend.requests(LIST).length).toBeGreaterThan(1);
  await page.getByRole('tab', { name: 'Home' }).click();
  backend.change('host', { host: { is_busy: true } });
  await expect(page.getByRole('button', { name: 'Chat with Priya', includeHidden: true })).toBeAttached();

  backend.mend();
  await historyTab(page).click();
  await expect(rows(page)).toHaveCount(2);
});

test('today’s calls are yesterday’s after a night in the open app', async ({ app, page, backend }) => {
  backend.changeWorld({ settings: { tellsTime: false } });
  backend.addPastCall('customer', 'host');
  await page.clock.install();
  await openRecent(app);
  await expect(list(page)).toHaveText(/^TodayPriya/);
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.clock.setSystemTime(Date.now() + DAY * 60_000);
  await historyTab(page).click();
  await expect(list(page)).toHaveText(/^YesterdayPriya/);
});

test('rows with gaps are shown as far as they go', async ({ app, page, backend }) => {
  const is_blocked = BlockedStatus.NOT_BLOCKED;
  const results = [
    { id: 1, is_blocked, duration: '5m', booked_at: 'soon', expert: { id: 4, name: 'Priya' } },
    null,
    { id: 2, is_blocked, is_therapy_session: true, booked_at: new Date().toISOString() },
    { id: 3, is_blocked },
  ];
  backend.fail(LIST, { status: 200, body: { results }, times: 'always' });
  await openRecent(app);
  await expect(rows(page)).toHaveText(['Start session', 'Priya5m', '']);
  await expect(button(page, 'Start session')).toBeDisabled();
});
