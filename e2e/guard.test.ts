import { BOOKING_SOURCE, MODAL_RENDER_TYPES } from '@/constants/enums';
import { answerCall, bookingUpdates, hangUp, ringPriya, untilReachable } from './support/calling';
import { button, sendLink, tapTwice } from './support/steps';
import { type App, expect, test } from './support/test';

const CALL = 'ConnectingScreenTest';
const BAN = 'StartUpActionModal';

/** Waits until the app has heard of the order that the back end holds: a ban, unless told. */
async function fetchOrder(app: App, field = `"render_type":${MODAL_RENDER_TYPES.BLOCKED}`) {
  const answer = app.page.waitForResponse(async (response) =>
    (await response.text().catch(() => '')).includes(field),
  );
  await app.reconnect();
  await answer;
}

test('a link waits until the call has gone', async ({ app, page, backend }) => {
  await app.open({ as: 'customer' });
  await ringPriya(app, backend);
  await sendLink(app, 'Home');
  await sendLink(app, 'BlockedScreen');
  expect(await app.routes()).toEqual(['HomeScreen', CALL]);

  await button(page, 'Cancel').click();
  await expect.poll(app.routes).toEqual(['HomeScreen', 'BlockedScreen']);
});

test('a ban that comes during a call lets it be hung up, and goes before a waiting link', async ({
  app,
  page,
  backend,
}) => {
  await app.open({ as: 'customer' });
  await expect(page.getByTestId('host-card').first()).toBeVisible();
  await ringPriya(app, backend);

  backend.change('customer', {
    startUp: { screen_config: { render_type: MODAL_RENDER_TYPES.BLOCKED, is_skippable: false } },
  });
  await fetchOrder(app);
  await sendLink(app, 'BlockedScreen');
  expect(await app.routes()).toEqual(['HomeScreen', CALL]);

  await button(page, 'Cancel').click();
  await expect.poll(app.routes).toEqual(['HomeScreen', BAN]);
});

test('an ordered logout waits until the call has been hung up', async ({ app, page, backend }) => {
  await app.open({ as: 'customer' });
  await expect(page.getByTestId('host-card').first()).toBeVisible();
  await ringPriya(app, backend);

  backend.change('customer', { startUp: { force_logout: true } });
  await fetchOrder(app, '"force_logout":true');
  await button(page, 'Cancel').click();

  await expect.poll(app.routes).toEqual(['LoginScreen']);
  await expect.poll(() => bookingUpdates(backend)).toEqual(['CANCELLED by CUSTOMER']);
});

test('bans wait for the end of a call on both sides', async ({ app, backend, openAnother }) => {
  await app.open({ as: 'customer' });
  const host = await openAnother({ as: 'host' });
  await untilReachable(backend, 'host', 'customer');
  await ringPriya(app, backend);
  await expect(button(host.page, 'Answer')).toBeVisible();
  backend.discipline('host', 'ban');
  await fetchOrder(host);
  await answerCall(host, app);
  backend.discipline('customer', 'ban');
  await fetchOrder(app);

  await hangUp(app);
  for (const { page } of [app, host])
    await expect(page.getByText('Your account has been closed')).toBeVisible();
  await expect.poll(() => bookingUpdates(backend).at(-1)).toBe('FINISHED by CUSTOMER');
});

test('no link opens a step of the sign-in', async ({ app }) => {
  await app.open({ as: 'host' });
  await expect.poll(app.routes).toEqual(['HomeScreen']);
  for (const step of [
    'SplashScreen',
    'IntroSlider',
    'LoginScreen',
    'GenderSelectionScreen',
    'LanguageSelectionScreen',
  ]) {
    await sendLink(app, step);
    expect(await app.routes()).toEqual(['HomeScreen']);
  }
});

test('answers that arrive under another screen open nothing, and a double tap asks once', async ({
  app,
  page,
  backend,
}) => {
  backend.reset({ hosts: 3 });
  backend.change('audioHost', { host: { is_busy: true } });
  const asked = ['POST /chats/chats/create/', 'GET /experts/certificates/*/'];
  for (const pattern of asked) backend.hang(pattern);
  await app.open({ as: 'customer' });
  await tapTwice(page.getByRole('button', { name: /Chat$/ }).first());
  await page
    .getByRole('button', { name: /^Certificates of/ })
    .first()
    .click();
  for (const pattern of asked) await expect.poll(() => backend.requests(pattern)).toHaveLength(1);

  await app.navigate('BlockedScreen');
  const answers = Promise.all([page.waitForResponse(/chats\/create/), page.waitForResponse(/certificate/)]);
  backend.mend();
  await answers;
  await expect(page.locator('[aria-busy=true]')).toHaveCount(0);
  expect(await app.routes()).toEqual(['HomeScreen', 'BlockedScreen']);

  await app.pressBack();
  await expect(page.getByRole('button', { name: /Chat$/ }).first()).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  expect(backend.requests(asked[0])).toHaveLength(1);
});

test('who taps the wrong person’s chat and then the right one’s gets that one', async ({
  app,
  page,
  backend,
}) => {
  backend.reset({ hosts: 3 });
  for (const who of ['host', 'audioHost'] as const) backend.change(who, { host: { is_busy: true } });
  backend.hang('POST /chats/chats/create/');
  await app.open({ as: 'customer' });
  const chats = page.getByRole('button', { name: /Chat$/ });
  await chats.first().click();
  await chats.nth(1).click();
  const asked = () => backend.requests('POST /chats/chats/create/').map(({ body }) => body.other_user_id);
  await expect.poll(asked).toHaveLength(2);

  backend.mend();
  await expect.poll(app.routes).toEqual(['HomeScreen', 'ChatScreen']);
  expect(await app.params()).toMatchObject({ channelId: `chat-5002-${asked()[1]}` });
});

test('an incoming call lies above an open sheet, takes the back key and holds links', async ({
  app,
  page,
  backend,
  openAnother,
}) => {
  await app.open({ as: 'host' });
  const customer = await openAnother({ as: 'customer' });
  async function ring() {
    await untilReachable(backend, 'host');
    await ringPriya(customer, backend, { source: BOOKING_SOURCE.CHAT }); // as from a chat: no search follows
    await expect(button(page, 'Decline')).toBeVisible();
  }
  await app.navigate('ProfileScreen');
  await button(page, 'Log Out').click();
  const sheetButton = button(page.getByRole('dialog'), 'Log Out');
  await expect(sheetButton).toBeVisible();

  await ring();
  await expect(sheetButton).toBeHidden();
  await app.pressBack();
  expect(await app.routes()).toEqual(['HomeScreen', 'ProfileScreen']);
  await button(page, 'Decline').click();
  await expect(sheetButton).toBeVisible();
  await expect.poll(customer.routes).toEqual(['HomeScreen']);

  await ring();
  await sendLink(app, 'BlockedScreen');
  expect(await app.routes()).toEqual(['HomeScreen', 'ProfileScreen']);
  await button(page, 'Decline').click();
  await expect.poll(app.routes).toEqual(['HomeScreen', 'ProfileScreen', 'BlockedScreen']);
  await expect(sheetButton).toBeHidden();
});
