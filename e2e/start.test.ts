/*
 * Starts the app in different states and checks which screen it reaches and what it does on the
 * way. Stored values, held or refused requests and canned answers of native modules are set up
 * before the app opens or reloads, since they decide the start. The outcome is then read from the
 * routes, the storage, the recorded calls and the logged events. Where a start has to be caught
 * half way, a request is kept hanging until the waiting state has been checked.
 */
import { VERIFICATION_STATUS } from '@/constants/enums';
import { expect, rejects, resolves, test, type App } from './support/test';

const names = async (app: App) => (await app.events()).map(({ name }) => name);

test('a fresh install shows the intro, which turns by itself and leads to the sign-in for good', async ({
  app,
  page,
}) => {
  await page.clock.install({ time: 0 });
  await page.clock.pauseAt(1000);
  await app.open();
  const pages = async () =>
    (await app.events('viewed_welcome_screen')).map(({ properties }) => properties.page);
  await expect(page.getByRole('heading', { name: 'Feel good within minutes' })).toBeVisible();
  // The clock stands still from 1000, so these steps alone move the intro: after 1900 ms it still
  // shows page 1, and the last 100 ms complete the two seconds to the turn.
  await page.clock.runFor(1900);
  expect(await pages()).toEqual(['page_1']);
  await page.clock.runFor(100);
  await page.clock.resume();
  await expect(page.getByRole('heading', { name: 'Talk to someone who relates to it' })).toBeVisible();
  // The words change half way; a swipe must wait until the slide has come to rest.
  await expect.poll(async () => (await page.locator('img[src*=IntroSlider1]').boundingBox())?.x).toBe(0);
  await page.clock.runFor(2000);

  await app.drag({ x: 40, y: 250 }, { x: 300 });
  // Dragging to the right goes back a page, and this counts as a new view of page 1.
  await expect.poll(pages).toEqual(['page_1', 'page_2', 'page_1']);
  // After a swipe the intro no longer turns: twice the time of the first turn passes and page 1
  // still shows.
  await page.clock.runFor(4000);
  await expect(page.getByRole('heading', { name: 'Feel good within minutes' })).toBeVisible();

  await page.getByRole('button', { name: 'Login' }).click();
  await expect.poll(app.routes).toEqual(['LoginScreen']);
  // A reload starts the app anew with its storage kept, which shows that the intro isn't offered
  // again once the sign-in was reached.
  await page.reload();
  await expect.poll(app.routes).toEqual(['LoginScreen']);
});

test('the splash waits for the fonts, and a font that fails counts as loaded', async ({ app, page }) => {
  // The promise's executor runs at once, so `release` is the real resolver before a font is asked
  // for. All font requests wait for the same promise, and one call lets them all fail.
  let release = () => {};
  const held = new Promise<void>((resolve) => (release = resolve));
  await page.route('**/*.ttf', async (route) => {
    await held;
    await route.abort();
  });
  // Not awaited yet: opening ends only once the page has loaded, and the held fonts prevent that
  // until `release()`.
  const opening = app.open({ as: 'customer' });
  // Once the person counts as logged in, the session no longer holds the splash back, so the
  // checks below see the fonts' part alone.
  await page.waitForFunction(() => globalThis.devTools?.globalContext().isLoggedIn);
  expect(await app.routes()).toEqual(['SplashScreen']);
  expect(await app.calls('screen.hideLaunchScreen')).toEqual([]);

  release();
  await opening;
  await expect.poll(app.routes).toEqual(['HomeScreen']);
});

test('a login that ends before the fonts have come leads to the sign-in, not to a standing launch screen', async ({
  app,
  page,
  backend,
}) => {
  // A handler that neither answers nor aborts leaves the fonts pending for the whole test.
  await page.route('**/*.ttf', () => {});
  // Both must be refused: with a working refresh, the 401 of the configuration call could be cured
  // by a new token and the login would go on.
  backend.fail('POST /api/token/refresh', { status: 401 });
  backend.fail('GET /users/configurations/', { status: 401 });
  void app.open({ as: 'customer' }).catch(() => {}); // the page never ends loading
  await page.waitForFunction(() => globalThis.recorder?.callsTo('screen.hideLaunchScreen').length);
  expect(await app.routes()).toEqual(['LoginScreen']);
});

test('the splash waits for the session, which may have to ask the server first', async ({
  app,
  page,
  backend,
}) => {
  // With WAITING in storage the app asks for the current status, and the hanging answer keeps it
  // at that point.
  backend.hang('GET /mivo/onboarding/status/');
  await app.open({
    as: 'customer',
    storage: { avatar_id: 3, verification_status: VERIFICATION_STATUS.WAITING },
  });
  // The launch screen goes although the splash route stays, unlike with missing fonts, where
  // neither moves on.
  await expect.poll(() => app.calls('screen.hideLaunchScreen')).not.toEqual([]);
  await expect
    .poll(() => backend.requests('GET /mivo/onboarding/status/'))
    .toMatchObject([{ search: '?id=2' }]);
  expect(await app.routes()).toEqual(['SplashScreen']);

  backend.mend();
  await expect.poll(app.routes).toEqual(['HomeScreen']);
  // The server's answer replaces the stored WAITING.
  expect(await page.evaluate(() => devTools.globalContext().verificationStatus)).toBe(
    VERIFICATION_STATUS.VERIFIED,
  );
});

test('a stored session opens the home, as who it was', async ({ app, page, backend }) => {
  await app.open({ as: 'therapist', storage: { app_open_count: 4 } });
  await expect.poll(app.routes).toEqual(['HomeScreen']);

  // The checks below read once without polling, so the start-up request has to be answered first.
  await expect
    .poll(() => backend.requests('GET /mivo/v2/start-up-configuration/'))
    .toMatchObject([{ status: 200 }]);
  const stored = await app.storage();
  // The count is raised before the request goes out: 4 in storage becomes '5' in the header and 5
  // in storage.
  expect(backend.requests('GET /users/configurations/')[0]?.headers).toMatchObject({
    'jwt-authorization': `Bearer ${stored.access}`,
    'service-type': '2',
    'app-version': '1.0.0',
    'app-version-code': '1',
    'x-country-code': 'IN',
    'x-app-open-count': '5',
    'x-platform-type': 'android',
  });
  expect(stored.app_open_count).toBe(5);
  expect(await page.evaluate(() => devTools.globalContext())).toMatchObject({
    isHost: true,
    isTherapist: true,
    userId: 6,
  });
  expect(await app.events('initialize_app_values')).toMatchObject([
    { properties: { is_host: true, verified: true } },
  ]);
  expect(await app.calls('screen.holdAwake')).toHaveLength(1);
});

test('the stored route opens without tokens too; one that is unknown leads to the intro', async ({ app }) => {
  await app.open({ storage: { initial_route_name: 'DiamondInfoScreen' } });
  await expect.poll(app.routes).toEqual(['DiamondInfoScreen']);
  await app.open({ storage: { initial_route_name: 'ScreenOfAnotherVersion' } });
  await expect.poll(app.routes).toEqual(['IntroSlider']);
});

test('the services start in their order, and one that fails stops no other', async ({ app, page }) => {
  // The third service in the list below fails, and the permission is denied without an error; the
  // services after them must still start.
  await app.open({
    answers: { 'crashReports.setEnabled': rejects(), 'permissions.request': resolves('denied') },
  });
  // The permission event comes late in the start, so waiting for it keeps the order from being
  // read too early.
  await expect
    .poll(() => names(app))
    .toEqual(expect.arrayContaining(['app_start', 'notification_permission']));

  const order = [
    'notifications.onPush',
    'foregroundService.register',
    'crashReports.setEnabled',
    'moEngage.onPushToken',
    'moEngage.initialize',
    'permissions.request',
    'moEngage.setUpNotificationChannels',
    'firebaseAnalytics.setConsent',
  ];
  // A set keeps the place of the first insertion, so repeated calls count once, at their first.
  // The filter then drops other calls, and the comparison fails on a missing service as well as on
  // a wrong order.
  const called = await page.evaluate(() => [...new Set(recorder.calls.map(({ name }) => name))]);
  expect(called.filter((name) => order.includes(name))).toEqual(order);
  expect(await app.events('notification_permission')).toMatchObject([
    { properties: { permission_access: false } },
  ]);
  expect(await app.calls('moEngage.reportPushPermission')).toEqual([]);
});

test('remote switches: defaults, fetched, remembered while offline, gone after a logout', async ({
  app,
  page,
  backend,
}) => {
  // This reads the value the running app uses, while `app.storage` shows what is kept for the next
  // start.
  const interval = () =>
    page.evaluate(() => devTools.RemoteConfigService.getValue('offer_batching_interval'));
  // The answer has to be set before the reload, because the new page fetches as it starts.
  // Recorded calls begin again with each page, so a length of 1 means that this page has fetched.
  const restartWith = async (answer: object) => {
    await app.answer('remoteConfig.fetchAll', answer);
    await page.reload();
    await expect.poll(() => app.calls('remoteConfig.fetchAll')).toHaveLength(1);
  };

  await app.open({ as: 'customer' });
  await expect
    .poll(app.storage)
    .toMatchObject({ offer_batching_interval: 5000, is_true_caller_enabled: false });

  await restartWith(
    resolves({
      offer_batching_interval: '900',
      is_true_caller_enabled: 'null',
      greeting: 'yes',
      name: 'Mallory',
    }),
  );
  // Texts are turned into the type of their default: '900' becomes 900, and 'null' leaves the
  // switch false. A key without a default is kept as it came, but a remote `name` must not
  // overwrite the person's own stored one.
  await expect.poll(app.storage).toMatchObject({
    offer_batching_interval: 900,
    is_true_caller_enabled: false,
    greeting: 'yes',
    name: 'Arjun',
  });

  // With the fetch failing, 900 can only come from storage; the default would be 5000.
  await restartWith(rejects('Offline'));
  expect(await interval()).toBe(900);

  await expect.poll(app.routes).toEqual(['HomeScreen']);
  // The app reads `force_logout` from its start-up configuration, which the reconnection makes it
  // ask for again.
  backend.change('customer', { startUp: { force_logout: true } });
  await app.reconnect();
  await expect.poll(app.routes).toEqual(['LoginScreen']);
  // The fetch fails once more, so a 900 left in storage would show here instead of the default.
  await restartWith(rejects('Offline'));
  expect(await interval()).toBe(5000);
});

test('a screen whose code can’t be loaded says so, and opens at the next try', async ({ app, page }) => {
  await page.route('**/IntroSlider*.js', (route) => route.abort());
  await app.open();
  await expect(page.getByRole('button', { name: 'Try Again' })).toBeVisible();
  // The block must go before the tap, or the second try would be aborted too.
  await page.unrouteAll();
  await page.getByRole('button', { name: 'Try Again' }).click();
  await expect(page.getByRole('button', { name: 'Login' })).toBeVisible();
});
