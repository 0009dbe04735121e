import { BOOKING_ENDED_BY, BOOKING_STATUS } from '@/constants/enums';
import { bookingEnds, bookingUpdates, expectSound } from './support/calling';
import { stopClock } from './support/clock';
import { button, untilSheetIsUp } from './support/steps';
import { expectTimeLeft, secondsLeft, test, untilOngoing } from './support/talking';
import { expect, type App, type Backend } from './support/test';

const WAITING = 'Waiting for others to join...';
const ENDING = 'Call will automatically end in...';
const OFFLINE = 'You are offline. Please check your connection.';
const RECONNECTING = 'Reconnecting...';
const DISCONNECTED = 'Call disconnected due to network issues';

const notice = ({ page }: App) => page.getByTestId('connection-notice');
const setOffline = ({ page }: App, isOffline: boolean) => page.context().setOffline(isOffline);

/** From here on, time passes only when the test says so. */
const stopClocks = (...apps: App[]) => Promise.all(apps.map(({ page }) => stopClock(page)));
const pass = (seconds: number, ...apps: App[]) =>
  Promise.all(apps.map(({ page }) => page.clock.runFor(seconds * 1000)));

/** Lets the second pass after which somebody who has gone counts as gone. */
async function missTheOther(app: App, times = 1) {
  await expect.poll(() => app.events('participant_left_call')).toHaveLength(times);
  await pass(1, app);
  await expect(notice(app)).toHaveText(`${WAITING}5 seconds`);
}

async function waitInVain(app: App) {
  await pass(5, app);
  await expect(notice(app)).toHaveText(`${ENDING}30 seconds`);
  await pass(29, app);
  await expect(notice(app)).toHaveText(`${ENDING}1 second`);
  await pass(1, app);
}

test('the host’s app dies: the call is ended and finished, though the customer reconnects meanwhile', async ({
  app,
  backend,
  startTalking,
}) => {
  const host = await startTalking();
  await stopClocks(app);

  await host.page.close();
  await missTheOther(app);
  await pass(10, app);
  backend.breakCallConnection('customer');
  await expect(notice(app)).toHaveText(RECONNECTING);
  backend.mendCalls();
  await expect(notice(app)).toHaveText(`${WAITING}5 seconds`);
  await waitInVain(app);

  await expect.poll(app.routes).toEqual(['HomeScreen', 'ListenerFeedbackScreen']);
  await expect.poll(() => bookingEnds(backend)).toEqual(['FINISHED by SYSTEM']);
});

test('the customer’s app dies: the host’s call ends after the same waits', async ({
  app,
  backend,
  startTalking,
}) => {
  const host = await startTalking();
  await stopClocks(host);

  await app.page.close();
  await missTheOther(host);
  await waitInVain(host);

  await expect(button(host.page, 'Hang up')).toBeHidden();
  await expect.poll(backend.calls).toMatchObject([{ isOver: true }]);
  await expect
    .poll(() => backend.world.bookings)
    .toMatchObject([{ status: BOOKING_STATUS.FINISHED, ended_by: BOOKING_ENDED_BY.SYSTEM }]);
  expect(bookingEnds(backend)).toEqual([]);
});

test('both apps die: the call is over, and the host free', async ({ app, backend, startTalking }) => {
  backend.changeWorld({ calls: { settings: { participant_rejoin_waiting_timeout_ms: 100 } } });
  const host = await startTalking();
  await Promise.all([app, host].map(({ page }) => page.close()));

  await expect.poll(() => backend.person('host').host?.is_busy).toBe(false);
  expect(backend.world.bookings).toMatchObject([{ status: BOOKING_STATUS.FINISHED }]);
});

test('whoever is back within the wait has the same call, booking and deadline', async ({
  app,
  backend,
  startTalking,
}) => {
  const host = await startTalking();
  await stopClocks(app, host);
  await pass(1, app, host);
  const before = await secondsLeft(app);

  await setOffline(app, true);
  await expect(notice(app)).toHaveText(`${OFFLINE}30 seconds`);
  await missTheOther(host);
  await pass(29, app, host);
  await setOffline(app, false);
  for (const side of [app, host]) await expect(notice(side)).toBeHidden();
  await pass(1, app, host);

  backend.breakCallConnection('host');
  await expect(notice(host)).toHaveText(RECONNECTING);
  await missTheOther(app);
  await pass(20, app, host);
  await expect(notice(app)).toContainText(ENDING);
  backend.mendCalls();
  for (const side of [app, host]) await expect(notice(side)).toBeHidden();

  // Longer than any wait that might have been left running.
  await pass(40, app, host);
  await expect.poll(() => secondsLeft(app)).toBe(before - 91);
  await Promise.all([expectSound(app.page), expectSound(host.page)]);
  expect(backend.calls()).toMatchObject([{ isOver: false }]);
  expect(backend.requests('POST /bookings/bookings/')).toHaveLength(1);
  expect(bookingEnds(backend)).toEqual([]);
});

for (const away of ['customer', 'host'] as const) {
  test(`coins and a gift that the ${away} has missed in a gap move both clocks`, async ({
    app,
    backend,
    startTalking,
  }) => {
    const both = [app, await startTalking()];
    backend.breakCallConnection(away);
    const coins = { type: 'mivo.in_call_recharge_success', increment_timer_by: 1200 };
    backend.sayInCall('customer', coins);
    backend.sendGift('customer', 300);
    backend.mendCalls();
    await expectTimeLeft(both, 1500);
  });
}

test('a customer who stays offline is told, and the call’s screen goes from under the wallet', async ({
  app,
  page,
  backend,
  startTalking,
}) => {
  await startTalking();
  await app.navigate('WalletScreen');
  await expect(page.getByRole('radiogroup', { name: 'Coin packages' })).toBeVisible();
  await stopClocks(app);

  await setOffline(app, true);
  await expect(notice(app)).toBeAttached();
  await pass(30, app);

  await expect.poll(app.routes).toEqual(['HomeScreen', 'WalletScreen']);
  await expect(page.getByText(DISCONNECTED)).toBeVisible();
  await setOffline(app, false);
  await page.clock.resume();
  await expect.poll(() => bookingEnds(backend)).toEqual(['FINISHED by SYSTEM']);
});

test('a reconnection that doesn’t succeed is given up, on either side', async ({
  app,
  backend,
  startTalking,
}) => {
  const host = await startTalking();
  await stopClocks(app, host);

  backend.breakCallConnection('customer');
  backend.breakCallConnection('host');
  for (const side of [app, host]) await expect(notice(side)).toHaveText(RECONNECTING);
  await pass(30, app, host);

  for (const { page } of [app, host]) {
    await expect(page.getByText(DISCONNECTED)).toBeVisible();
    await expect(button(page, 'Hang up')).toBeHidden();
  }
  expect(await app.routes()).toEqual(['HomeScreen']);
  await expect.poll(() => bookingEnds(backend)).toEqual(['FINISHED by SYSTEM']);
});

/** The customer's clock stands. */
async function answerInVain(app: App, backend: Backend, ringForTenMinutes: () => Promise<App>) {
  backend.hangCallStep('customer', 'join');
  const host = await ringForTenMinutes();
  await stopClocks(app);
  await button(host.page, 'Answer').click();
  await expect(app.page.getByText('Joining call...')).toBeVisible();
  await expect
    .poll(() => backend.callSteps('customer'))
    .toContainEqual(expect.objectContaining({ step: 'join' }));
  await untilOngoing(backend);
  return host;
}

test('a join that hangs is given up after 20 s, and costs no minute', async ({
  app,
  page,
  backend,
  ringForTenMinutes,
}) => {
  const host = await answerInVain(app, backend, ringForTenMinutes);
  await pass(20, app);
  await expect.poll(app.routes).toEqual(['HomeScreen']);
  await expect(page.getByRole('alert')).toHaveText(DISCONNECTED);
  await expect(button(host.page, 'Hang up')).toBeHidden();
  await expect.poll(() => bookingUpdates(backend)).toEqual(['ONGOING', 'FINISHED by SYSTEM']);
  expect(backend.person('customer').wallet.balance).toBeGreaterThan(230);
});

test('a host whose app dies before the customer has joined is waited for, and no longer', async ({
  app,
  backend,
  ringForTenMinutes,
}) => {
  const host = await answerInVain(app, backend, ringForTenMinutes);
  await host.page.close();
  await expect.poll(() => backend.isReachable('host')).toBe(false);
  backend.mendCalls();
  await expect(notice(app)).toHaveText(`${WAITING}5 seconds`);
  await waitInVain(app);

  await expect.poll(app.routes).toEqual(['HomeScreen', 'ListenerFeedbackScreen']);
  await expect.poll(() => bookingEnds(backend)).toEqual(['FINISHED by SYSTEM']);
});

test('a join that never completes can be hung up', async ({ app, page, backend, ringForTenMinutes }) => {
  backend.hangCallStep('customer', 'join');
  const host = await ringForTenMinutes();
  await button(host.page, 'Answer').click();
  await expect(page.getByText('Joining call...')).toBeVisible();
  await expect(button(page, 'Hang up')).toBeVisible();

  await app.pressBack();
  await untilSheetIsUp(page);
  await button(page, 'End Call').click();

  await expect.poll(app.routes).toEqual(['HomeScreen', 'ListenerFeedbackScreen']);
  await expect.poll(() => bookingEnds(backend)).toEqual(['FINISHED by CUSTOMER']);
  await expect(button(host.page, 'Hang up')).toBeHidden();
});
