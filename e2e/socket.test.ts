/*
 * Checks how the app's two socket connections come back after a drop and end at a logout. Before
 * each test the page's clock is installed and the feed opened, so both connections already stand
 * and the five-second wait can be stepped through by hand. The backend's handshake list grows with
 * each opening, while its open sockets show which token is in use now.
 */
import { stopClock } from './support/clock';
import { confirmLogOut, openFeed, signIn } from './support/steps';
import { expect, test, type Backend } from './support/test';

/** One at the app's root, and one around the home. */
const CONNECTIONS = 2;

const openTokens = (backend: Backend) => backend.openSockets().map(({ token }) => token);
const feedRequests = (backend: Backend) => backend.requests('GET /mivo/experts/feed/').length;

test.beforeEach(async ({ app, page, backend }) => {
  await page.clock.install();
  await openFeed(app, backend);
});

test('a dropped connection returns after five seconds, and fetches the feed again', async ({
  page,
  backend,
}) => {
  // The page, not the server, must have seen a close or an opening before its clock moves on.
  const seen = { opened: 0, closed: 0 };
  page.on('console', (line) => {
    if (line.text().startsWith('WebSocket connection opened')) seen.opened++;
    if (line.text().startsWith('WebSocket connection closed')) seen.closed++;
  });
  await stopClock(page);

  // Handshakes before the wait ends are 2 in the first round and 4 in the second, and each round
  // adds one feed request.
  for (const [drops, fetches] of [
    [1, 3],
    [2, 4],
  ] as const) {
    // Only the openings start again at zero; closings add up over both rounds, hence `drops *
    // CONNECTIONS`.
    seen.opened = 0;
    backend.dropSockets();
    await expect.poll(() => seen.closed).toBe(drops * CONNECTIONS);
    // At 4999 ms no new handshake may exist; the next millisecond completes the wait.
    await page.clock.runFor(4999);
    expect(backend.handshakes()).toHaveLength(drops * CONNECTIONS);
    await page.clock.runFor(1);
    await expect.poll(() => seen.opened).toBeGreaterThanOrEqual(CONNECTIONS);
    await expect.poll(() => feedRequests(backend)).toBe(fetches);
  }

  await page.clock.resume();
  const callPriya = page.getByRole('button', { name: /^Audio.* with Priya/ });
  await expect(callPriya).toBeVisible();
  backend.change('host', { host: { is_busy: true } });
  await expect(callPriya).toBeHidden();
});

test('a logout ends the connections for good, and the next login brings its own token', async ({
  app,
  page,
  backend,
}) => {
  const { access: firstToken } = await app.storage();
  expect(openTokens(backend)).toEqual([firstToken, firstToken]);

  await page.getByRole('tab', { name: 'Profile' }).click();
  await confirmLogOut(page);
  await expect.poll(app.routes).toEqual(['LoginScreen']);
  await expect.poll(backend.openSockets).toEqual([]);
  // Eleven seconds cover two five-second waits, so a planned reconnection would show up as a third
  // handshake.
  await page.clock.runFor(11_000);
  expect(backend.handshakes()).toHaveLength(CONNECTIONS);

  await signIn(page, '9000000003');
  await expect.poll(app.routes).toEqual(['HomeScreen']);

  const { access: nextToken } = await app.storage();
  await expect.poll(() => openTokens(backend)).toEqual([nextToken, nextToken]);
  // The first two handshakes rightly carried the old token, so the slice leaves them out.
  expect(
    backend
      .handshakes()
      .slice(CONNECTIONS)
      .filter(({ token }) => token === firstToken),
  ).toEqual([]);
});
