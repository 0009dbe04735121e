import { button, sendLink } from './support/steps';
import { type App, expect, resolves, test } from './support/test';

const ACTION = ['HomeScreen', 'StartUpActionModal'];
const CONFIGURATION = 'GET /mivo/v2/start-up-configuration/';
const STATUS = 'GET /reporting/disciplinary-action/status/';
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
  backend.change('customer', { acknowledged_community_guidelines: false });
  backend.discipline('customer', 'warning');
  backend.fail(ACKNOWLEDGE, { times: 'always' });
  await app.open({ as: 'customer' });

  await expect(warning).toBeVisible();
  await expect(firstCard(app)).toBeAttached();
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
  expect(backend.requests(ACKNOWLEDGE).at(-1)).toMatchObject({
    status: 200,
    body: { is_viewed: expect.stringMatching(/^\d{4}-.*\.\d{3}Z$/) },
  });
  expect(await app.eventProperties('viewed_warning_modal')).toMatchObject([
    { screen_name: 'warning_modal', user_id: 5002, is_host: false },
  ]);
});

test('a notice that can’t be skipped opens its address and quits', async ({ app, page, backend }) => {
  const cta_config = { title: 'Read why', action: { value: 'https://example.com/why' } };
  backend.change('customer', {
    startUp: { screen_config: { render_type: 2, title: 'Not in your region', cta_config } },
  });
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
  backend.change('customer', { startUp: { screen_config: { render_type: 3, title: 'Careful' } } });
  await app.open({ as: 'customer' });
  await expect.poll(app.routes).toEqual(ACTION);
  await expect(page.getByText('Careful')).toBeHidden();
  await button(page, 'Back').click();
  await expect.poll(app.routes).toEqual(['HomeScreen']);
});

for (const [how, { fails = false, clockLead = 0 }] of [
  ['', {}],
  [', even if the configuration can’t be fetched', { fails: true }],
  [', also on a phone whose clock is ahead', { clockLead: 600_000 }],
] as [string, { fails?: boolean; clockLead?: number }][]) {
  test(`a ban counts down, is lifted and does not return${how}`, async ({ app, page, backend }) => {
    if (clockLead) await page.clock.install({ time: Date.now() + clockLead });
    await app.open({ as: 'customer' });
    await expect(firstCard(app)).toBeVisible();
    const timer = page.getByRole('timer');
    backend.discipline('customer', 'ban', 26 * 3600);
    await app.reconnect();
    await expect(timer).toHaveText(/^\w{3} \d+\w\w at \d+:\d\d [AP]M$/);

    backend.discipline('customer', 'ban', 3570);
    await app.reconnect();
    await expect(timer).toHaveText(/^00hr\s:\s5[89]m\s:\s\d\ds$/);
    await expect(timer).not.toHaveText(await timer.innerText());

    // The short ban arrives even if a slow machine asks for it only after its end.
    backend.discipline('customer', 'ban', 3);
    backend.fail(CONFIGURATION, { status: 200, body: structuredClone(backend.person('customer').startUp) });
    // The new home must not meet the old answer, however slow the new one is.
    if (fails) backend.fail(CONFIGURATION, { times: 'always' });
    else backend.slow(CONFIGURATION, 300, { times: 'always' });
    await app.reconnect();

    await expect.poll(app.routes, { timeout: 20_000 }).toEqual(['HomeScreen']);
    await button(page, 'Wallet: 240 coins').click();
    await expect.poll(app.routes).toEqual(['HomeScreen', 'WalletScreen']);
    expect(backend.requests(STATUS)).toHaveLength(2);
    expect(await app.events('viewed_temporary_block_screen')).toHaveLength(3);
  });
}

for (const [why, isBlocked] of [
  ['the server says so', true],
  ['the configuration still holds it', false],
] as const) {
  test(`a ban outlasts its time when ${why}`, async ({ app, page, backend }) => {
    backend.discipline('customer', 'ban', -1);
    const { startUp } = backend.person('customer');
    backend.fail(CONFIGURATION, { status: 200, body: startUp, times: 'always' });
    backend.fail(STATUS, { status: 200, body: { is_blocked: isBlocked }, times: 'always' });
    await app.open({ as: 'customer' });

    await expect(suspended(app)).toBeVisible();
    await expect(page.getByRole('timer')).toBeHidden();
    await expect(page.getByText('Processing...')).toBeHidden();
    expect(backend.requests(STATUS)).toHaveLength(2);
    expect(await app.routes()).toEqual(ACTION);
  });
}

test('nothing gets round a ban without a readable end, but an expired login', async ({
  app,
  page,
  backend,
}) => {
  backend.discipline('host', 'ban');
  const section = { description: 'Until', timer: { expires_at: 'soon' } };
  Object.assign(backend.person('host').startUp.screen_config!, { section });
  await app.open({ as: 'host', answers: { 'links.open': resolves(undefined) } });
  await expect(page.getByRole('timer')).toHaveText('Calculating...');

  await sendLink(app, 'Home');
  await sendLink(app, 'WalletScreen');
  await app.pressBack();
  await button(page, 'Contact support').click();
  expect(await app.calls('links.open')).toEqual([[expect.stringMatching(/^mailto:support@.*9000000004/)]]);
  expect(await app.routes()).toEqual(ACTION);
  expect(backend.requests(STATUS)).toHaveLength(1);
  expect(await app.eventProperties('viewed_permanent_block_screen')).toMatchObject([
    { screen_name: 'permanent_block_screen', user_id: 5004, is_host: true },
  ]);

  backend.revokeTokens('host');
  await app.reconnect();
  await expect.poll(app.routes).toEqual(['LoginScreen']);
});
