/*
 * Checks the warnings, notices and bans that the server puts in the `screen_config` of the
 * start-up configuration. A test sets one on the backend, then opens or reconnects the app so that
 * it reads the configuration, and looks at the routes to see whether the person is held. A warning
 * lies over the home, while a ban or notice takes a route of its own above it. `backend.fail` with
 * status 200 serves a frozen configuration, so the server's answer can differ from its present
 * state.
 */
import { MODAL_RENDER_TYPES } from '@/constants/enums';
import { button, sendLink } from './support/steps';
import { type App, expect, resolves, test } from './support/test';

const ACTION = ['HomeScreen', 'StartUpActionModal'];
const CONFIGURATION = 'GET /mivo/v2/start-up-configuration/';
const ACKNOWLEDGE = 'PATCH /reporting/disciplinary-action/1/';

const suspended = ({ page }: App) => page.getByRole('heading', { name: 'Your account is suspended' });
const firstCard = ({ page }: App) => page.getByTestId('host-card').first();

test('a warning holds the pop-ups back until the server has taken its acknowledgement', async ({
  app,
  page,
  backend,
}) => {
  const warning = page.getByRole('heading', { name: 'You have been warned' });
  const guidelines = page.getByText('Welcome to Mivo');
  // Guidelines not yet acknowledged give the pop-up that the warning has to hold back.
  backend.change('customer', { acknowledged_community_guidelines: false });
  backend.discipline('customer', 'warning');
  // The failure lasts until `mend()`, so the first tap meets an error and a later tap on the same
  // button succeeds.
  backend.fail(ACKNOWLEDGE, { times: 'always' });
  await app.open({ as: 'customer' });

  await expect(warning).toBeVisible();
  // The home loads beneath the warning, so its card is looked for in the page, not on view.
  await expect(firstCard(app)).toBeAttached();
  // The back key must not dismiss the warning, which is still expected after the failed tap.
  await app.pressBack();
  await button(page, 'Got it').click();
  await expect(page.getByText('Oops! Something went wrong. Please try again')).toBeVisible();
  await expect(warning).toBeVisible();
  await expect(guidelines).toBeHidden();

  // Under another screen it leaves the back key alone.
  await app.navigate('AccountSettingScreen');
  await expect(warning).toBeHidden();
  await app.pressBack();
  await expect.poll(app.routes).toEqual(['HomeScreen']);

  backend.mend();
  await button(page, 'Got it').click();
  await expect(guidelines).toBeVisible();
  await expect(warning).toBeHidden();
  // The last request is the one that succeeded; the failed ones stand before it. Its body carries
  // the time of viewing as an ISO text in UTC with milliseconds.
  expect(backend.requests(ACKNOWLEDGE).at(-1)).toMatchObject({
    status: 200,
    body: { is_viewed: expect.stringMatching(/^\d{4}-.*\.\d{3}Z$/) },
  });
  // The list must match in length too: leaving for another screen and coming back logs no second
  // view.
  expect(await app.eventProperties('viewed_warning_modal')).toMatchObject([
    { screen_name: 'warning_modal', user_id: 5002, is_host: false },
  ]);
});

test('a second warning follows the first, whose lost answer is no failure', async ({
  app,
  page,
  backend,
}) => {
  backend.discipline('customer', 'warning');
  await app.open({ as: 'customer' });
  await expect(page.getByRole('heading', { name: 'You have been warned' })).toBeVisible();

  // A copy is needed, because the first warning has to stay in place on the backend until its
  // acknowledgement has been sent.
  const next = structuredClone(backend.person('customer').startUp.screen_config!);
  const cta_config = { title: 'Understood', action: { value: '/reporting/disciplinary-action/2/' } };
  backend.lose(ACKNOWLEDGE, { times: 'always' });
  // The configuration is held back until the second warning is in place; otherwise the app could
  // read an answer without it. `mend(CONFIGURATION)` later frees this request alone, and
  // acknowledgements of the first warning stay lost.
  backend.hang(CONFIGURATION, { times: 'always' });
  await button(page, 'Got it').click();
  await expect.poll(() => backend.requests(ACKNOWLEDGE)).toHaveLength(4); // with the client's repeats
  backend.change('customer', { startUp: { screen_config: { ...next, cta_config } } });
  backend.mend(CONFIGURATION);

  await expect(button(page, 'Understood')).toBeVisible();
  // The lost answers must not surface as an error once the new configuration has come.
  await expect(page.getByRole('alert')).toBeHidden();
});

test('a notice that can’t be skipped opens its address and quits', async ({ app, page, backend }) => {
  const cta_config = { title: 'Read why', action: { value: 'https://example.com/why' } };
  backend.change('customer', {
    startUp: {
      screen_config: { render_type: MODAL_RENDER_TYPES.NEGATIVE, title: 'Not in your region', cta_config },
    },
  });
  // Leaving the app and opening a link are answered here, so the test can read both as recorded
  // calls.
  await app.open({
    as: 'customer',
    answers: { 'backButton.exitApp': resolves(undefined), 'links.open': resolves(undefined) },
  });

  await expect(page.getByRole('heading', { name: 'Not in your region' })).toBeVisible();
  await button(page, 'Read why').click();
  expect(await app.calls('links.open')).toEqual([['https://example.com/why']]);
  expect(await app.calls('backButton.exitApp')).toHaveLength(1);
});

test('a warning that can’t be skipped opens a screen with nothing but the way back', async ({
  app,
  page,
  backend,
}) => {
  // Without a `cta_config` there is no button to acknowledge it with, so this doesn't show as an
  // ordinary warning: it gets the route of its own, and its title stays hidden.
  backend.change('customer', {
    startUp: { screen_config: { render_type: MODAL_RENDER_TYPES.WARNING, title: 'Careful' } },
  });
  await app.open({ as: 'customer' });
  await expect.poll(app.routes).toEqual(ACTION);
  await expect(page.getByText('Careful')).toBeHidden();
  await button(page, 'Back').click();
  await expect.poll(app.routes).toEqual(['HomeScreen']);
});

for (const [where, clockLead] of [
  ['', 0],
  [', also on a phone whose clock is ahead', 600_000],
  [', also on a phone whose clock is behind', -600_000],
] as const) {
  test(`a ban counts down, is lifted and does not return${where}`, async ({ app, page, backend }) => {
    // The clock is replaced only for the two shifted cases; with a lead of 0 the real one runs.
    if (clockLead) await page.clock.install({ time: Date.now() + clockLead });
    await app.open({ as: 'customer' });
    await expect(firstCard(app)).toBeVisible();
    const timer = page.getByRole('timer');
    // An end more than a day away is shown as a date and time instead of a countdown.
    backend.discipline('customer', 'ban', 26 * 3600);
    await app.reconnect();
    await expect(timer).toHaveText(/^\w{3} \d+\w\w at \d+:\d\d [AP]M$/);

    // 3570 seconds are 59 minutes 30 seconds, so 59m or, a little later, 58m is right. Taken from
    // the phone's own clock, the rest would be about 49m when it is ten minutes ahead, and 01hr
    // 09m when it is behind.
    backend.discipline('customer', 'ban', 3570);
    await app.reconnect();
    await expect(timer).toHaveText(/^00hr\s:\s5[89]m\s:\s\d\ds$/);
    // The text is read once and must then change, which shows that the countdown runs.
    await expect(timer).not.toHaveText(await timer.innerText());

    // The short ban arrives even if a slow machine asks for it only after its end.
    backend.discipline('customer', 'ban', 3);
    backend.fail(CONFIGURATION, { status: 200, body: structuredClone(backend.person('customer').startUp) });
    await app.reconnect();

    await expect.poll(app.routes).toEqual(['HomeScreen']);
    // Opening the wallet from the home shows that the ban is gone and doesn't come back over the
    // next screen.
    await button(page, 'Wallet: 240 coins').click();
    await expect.poll(app.routes).toEqual(['HomeScreen', 'WalletScreen']);
    // Three bans were set, of 26 hours, 3570 seconds and 3 seconds, and each counts as one view.
    expect(await app.events('viewed_temporary_block_screen')).toHaveLength(3);
  });
}

test('a ban that ends while the phone is offline, or that is lifted early, lets the person go by itself', async ({
  app,
  page,
  backend,
}) => {
  backend.discipline('customer', 'ban', 3600);
  await page.clock.install();
  await app.open({ as: 'customer' });
  await expect(suspended(app)).toBeVisible();
  await page.context().setOffline(true);
  // The jump takes the clock to the end of the 3600-second ban while no request can get through.
  // The person stays held, since the end of the countdown alone doesn't lift the ban.
  await page.clock.fastForward('01:00:00');
  backend.change('customer', { startUp: { screen_config: null } });
  await expect(page.getByRole('timer')).toHaveText('Processing...');
  expect(await app.routes()).toEqual(ACTION);
  await page.context().setOffline(false);
  await expect.poll(app.routes).toEqual(['HomeScreen']);

  backend.discipline('customer', 'ban', 3600);
  await app.reconnect();
  await expect(suspended(app)).toBeVisible();
  backend.change('customer', { startUp: { screen_config: null } });
  // The hour has hardly begun, so the countdown can't be what frees the person; returning to the
  // foreground takes the place of `reconnect()` here.
  await app.setInBackground(true);
  await app.setInBackground(false);
  await expect.poll(app.routes).toEqual(['HomeScreen']);
});

test('a ban outlasts its time while the server holds it', async ({ app, page, backend }) => {
  // The ban's end is already a second past, yet the copied answer below keeps it in the
  // configuration for every request.
  backend.discipline('customer', 'ban', -1);
  const { startUp } = backend.person('customer');
  backend.fail(CONFIGURATION, { status: 200, body: structuredClone(startUp), times: 'always' });
  await page.clock.install();
  await app.open({ as: 'customer' });
  await expect(page.getByRole('timer')).toHaveText('Processing...');
  // More than one request means that the app goes on asking while it shows the expired ban.
  await expect.poll(() => backend.requests(CONFIGURATION).length).toBeGreaterThan(1);
  expect(await app.routes()).toEqual(ACTION);

  backend.mend();
  // Moving the clock on brings the app's next question without ten seconds of real waiting.
  await page.clock.runFor(10_000);
  await expect.poll(app.routes).toEqual(['HomeScreen']);
});

test('nothing gets round a ban without a readable end, but an expired login', async ({
  app,
  page,
  backend,
}) => {
  backend.discipline('host', 'ban');
  // 'soon' can't be read as a time, so the timer has nothing to count and stays at its
  // placeholder.
  const section = { description: 'Until', timer: { expires_at: 'soon' } };
  Object.assign(backend.person('host').startUp.screen_config!, { section });
  await app.open({ as: 'host', answers: { 'links.open': resolves(undefined) } });
  await expect(page.getByRole('timer')).toHaveText('Calculating...');

  // Two links and the back key each try to leave; the routes are checked once after all of them.
  await sendLink(app, 'Home');
  await sendLink(app, 'WalletScreen');
  await app.pressBack();
  await button(page, 'Contact support').click();
  expect(await app.calls('links.open')).toEqual([[expect.stringMatching(/^mailto:support@.*9000000004/)]]);
  expect(await app.routes()).toEqual(ACTION);
  expect(await app.eventProperties('viewed_permanent_block_screen')).toMatchObject([
    { screen_name: 'permanent_block_screen', user_id: 5004, is_host: true },
  ]);

  // An ended login goes before the ban: with the tokens refused, the app leads to the sign-in
  // although the ban still stands.
  backend.revokeTokens('host');
  await app.reconnect();
  await expect.poll(app.routes).toEqual(['LoginScreen']);
});
