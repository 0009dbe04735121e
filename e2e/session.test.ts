import { expect, test, type App, type Backend } from './support/test';

/** The last comes for the video client, two seconds after the others. */
const START_REQUESTS = [
  'GET /users/configurations/',
  'GET /offers/layouts/',
  'GET /wallets/recharge-packages/offers/',
  'POST /users/stream-token/',
];

/** Signed in on a screen that asks nothing, with the start's own requests behind us. */
async function openQuietly(app: App, backend: Backend) {
  await app.open({ as: 'customer', storage: { initial_route_name: 'DiamondInfoScreen' } });
  await expect.poll(app.routes).toEqual(['DiamondInfoScreen']);
  await expect
    .poll(() => START_REQUESTS.map((request) => backend.requests(request).map(({ status }) => status)))
    .toEqual(START_REQUESTS.map(() => [200]));
}

const askFiveTimes = (app: App, client: 'apiClient' | 'retryingApiClient') =>
  app.page.evaluate(
    (name) =>
      Promise.all(
        [1, 2, 3, 4, 5].map(() =>
          devTools[name].get('/mivo/profile/config/').then(
            ({ status }) => status,
            (error) => error.response?.status ?? error.code,
          ),
        ),
      ),
    client,
  );

test('ten requests of both clients with an expired token cost one refresh', async ({ app, backend }) => {
  await openQuietly(app, backend);
  const before = await app.storage();
  backend.expireToken('customer');

  const statuses = await Promise.all([
    askFiveTimes(app, 'apiClient'),
    askFiveTimes(app, 'retryingApiClient'),
  ]);
  expect(statuses.flat()).toEqual(Array(10).fill(200));
  expect(backend.requests('POST /api/token/refresh')).toMatchObject([
    { body: { access: before.access, refresh: before.refresh } },
  ]);
  expect((await app.storage()).access).not.toBe(before.access);
});

for (const client of ['apiClient', 'retryingApiClient'] as const) {
  test(`${client}: a refused refresh ends the session as a logout does`, async ({ app, page, backend }) => {
    await openQuietly(app, backend);
    await expect.poll(backend.openSockets).not.toEqual([]);
    backend.revokeTokens('customer');

    expect(await askFiveTimes(app, client)).toEqual(Array(5).fill('ERR_CANCELED'));
    await expect.poll(app.routes).toEqual(['LoginScreen']);
    await expect.poll(() => page.evaluate(() => devTools.globalContext().user)).toBeNull();
    expect(backend.requests('POST /api/token/refresh')).toHaveLength(1);
    await expect.poll(backend.openSockets).toEqual([]);
    expect(await app.calls('moEngage.logout')).toHaveLength(1);
    const stored = await app.storage();
    for (const key of ['access', 'refresh', 'name']) expect(stored).not.toHaveProperty(key);
  });
}

test('a server that is away for a moment signs nobody out', async ({ app, backend }) => {
  await openQuietly(app, backend);
  backend.expireToken('customer');
  backend.fail('POST /api/token/refresh', { status: 502, times: 'always' });
  expect(await askFiveTimes(app, 'apiClient')).toEqual([502, 502, 502, 502, 502]);

  backend.mend();
  expect(await askFiveTimes(app, 'apiClient')).toEqual([200, 200, 200, 200, 200]);
  expect(await app.routes()).toEqual(['DiamondInfoScreen']);
});

for (const who of ['customer', 'host', 'therapist'] as const) {
  test(`a ${who} who restarts after a failed refresh gets to the sign-in`, async ({ app }) => {
    await app.open({ as: who, storage: { access: null, refresh: null } });
    await expect.poll(app.routes).toEqual(['LoginScreen']);
  });
}

test('the server can order a logout; it is heard when the network comes back', async ({
  app,
  page,
  backend,
}) => {
  await app.open({ as: 'customer', hints: 'fresh', storage: { daily_show_count_home_screen: 1 } });
  await expect.poll(app.storage).toMatchObject({ is_chat_enabled: true });

  backend.change('customer', { startUp: { force_logout: true } });
  await app.reconnect();

  await expect.poll(app.routes).toEqual(['LoginScreen']);
  expect(await page.evaluate(() => devTools.globalContext())).toMatchObject({
    isLoggedIn: false,
    user: null,
  });
  const stored = await app.storage();
  for (const key of ['access', 'refresh', 'name', 'is_chat_enabled', 'initial_route_name'])
    expect(stored).not.toHaveProperty(key);
  expect(stored).toMatchObject({ app_open_count: 1, userJourneyCompleted: true });
});

test('a pushed screen keeps its state when chat is switched on and the video client appears', async ({
  app,
  page,
  backend,
}) => {
  // A client that arrives only when the test says so.
  const lateClient = () => new Promise((arrive) => Object.assign(globalThis, { arrive }));
  await app.open({ as: 'chatOff', answers: { 'videoService.connect': lateClient } });
  await expect.poll(app.storage).toMatchObject({ is_chat_enabled: false });
  await app.navigate('Gallery');
  const field = page.getByRole('textbox').first();
  await field.fill('half a thought');

  backend.change('chatOff', { startUp: { is_chat_enabled: true } });
  await app.reconnect();
  await expect.poll(app.storage).toMatchObject({ is_chat_enabled: true });
  await page.evaluate(
    'arrive({ calls: { getState: () => [], subscribe: () => () => {} }, addPushDevice() {} })',
  );

  await expect(field).toHaveValue('half a thought');
  expect(await app.routes()).toEqual(['HomeScreen', 'Gallery']);
  expect(await app.events('initialize_app_values')).toHaveLength(1);
});

test('after an expired login, the back key leaves the app, not the sign-in for a home without a session', async ({
  app,
  page,
  backend,
}) => {
  await openQuietly(app, backend);
  backend.revokeTokens('customer');
  await askFiveTimes(app, 'apiClient');
  await expect.poll(app.routes).toEqual(['LoginScreen']);

  await app.pressBack();
  await expect(page.getByText('Press back again to exit')).toBeVisible();
  expect(await app.routes()).toEqual(['LoginScreen']);
});
