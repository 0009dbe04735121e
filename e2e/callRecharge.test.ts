import type { Route } from '@playwright/test';
import { BOOKING_STATUS, BOOKING_TYPE } from '@/constants/enums';
import { answerCall, bookingEnds, expectMovingPicture, ringPriya } from './support/calling';
import {
  CHECKOUT,
  choosePackage,
  gatewayPage,
  knownBalance,
  ORDER,
  packageTile,
  payAtGateway,
  VALIDATION,
} from './support/paying';
import { button, untilSheetIsUp } from './support/steps';
import {
  choose,
  expectTimeLeft,
  IN_CALL,
  rechargeSheet,
  switchPanel,
  test,
  untilOngoing,
} from './support/talking';
import { expect, type App } from './support/test';

const PACKAGES = 'GET /wallets/recharge-packages/in-call/';

async function openSheet({ page }: App) {
  await button(page, 'Add Coins').click();
  await untilSheetIsUp(page);
}

test('a recharge, a gift and the switch to video all happen in one call', async ({
  app,
  page,
  backend,
  startTalking,
}) => {
  const host = await startTalking({ canSwitch: true });
  const both = [app, host];
  const booking_id = Number(backend.calls()[0]!.id);

  await openSheet(app);
  await expect(packageTile(page, 300)).toBeChecked();
  await expect(rechargeSheet(app)).toContainText(/Call will end in (09|10):\d\d min/);
  await expect(packageTile(page, 600)).toContainText(/60 min.*₹549₹494.*10% off/);
  await expect(packageTile(page, 1200)).toContainText('Extra 100 coins');

  await packageTile(page, 100).click();
  await button(rechargeSheet(app), 'Add Coins').click();
  await expect.poll(app.routes).toEqual([...IN_CALL, CHECKOUT]);
  await payAtGateway(page);
  await expect(page.getByText('100 coins successfully added to your wallet!')).toBeVisible();

  expect(await app.routes()).toEqual(IN_CALL);
  expect(backend.requests(ORDER)).toMatchObject([{ body: { source: 'recharge_coins_timer_cta' } }]);
  expect(backend.requests(VALIDATION)).toMatchObject([{ body: { booking_id } }]);
  await expectTimeLeft(both, 1200);
  expect(await app.eventProperties('viewed_in_call_recharge_bottom_sheet')).toHaveLength(1);
  expect(await app.eventProperties('recharge_coins_initiated')).toMatchObject([
    { booking_id, source: 'recharge_coins_timer_cta', final_purchase_amount: 99, total_coins: 100 },
  ]);

  backend.sendGift('customer', 300);

  await Promise.all([
    expect(page.getByRole('status')).toHaveText('1You sent a gift box'),
    expect(host.page.getByRole('status')).toHaveText('1You received a gift box'),
  ]);

  await expectTimeLeft(both, 900);
  await expect(page.getByRole('status')).toHaveText('1');
  expect(await host.eventProperties('gift_sent')).toMatchObject([
    { booking_id, is_host: true, gift_count: 0, tab_id: 1 },
  ]);

  await button(page, 'Switch to video').click();
  await expect(switchPanel(app)).toContainText('Requesting to join video call with Priya');
  await expect(switchPanel(host)).toContainText('Arjun is requesting to join video call');

  await choose(host, 'Accept');
  for (const side of both) {
    await expectMovingPicture(side.page);
    await expect(switchPanel(side)).toBeHidden();
    await expect(button(side.page, 'Switch to video')).toBeHidden();
    await expect(button(side.page, 'Turn camera off')).toBeVisible();
  }
  // Video costs three times as much.
  await expectTimeLeft(both, 300);

  await expect.poll(backend.calls).toMatchObject([
    {
      isOver: false,
      custom: { timer: 600, bookingDetails: { id: booking_id, type: BOOKING_TYPE.AUDIO_TO_VIDEO } },
    },
  ]);
  expect(backend.callSteps('host').map(({ step }) => step)).not.toContain('updateCustom');
});

test('the time runs out under the checkout: the booking is finished, and the coins still arrive', async ({
  app,
  page,
  backend,
  startTalking,
}) => {
  await startTalking();
  await openSheet(app);
  await button(rechargeSheet(app), 'Add Coins').click();
  await expect(gatewayPage(page)).toBeVisible();

  await page.clock.fastForward(600_000);
  await expect.poll(() => bookingEnds(backend)).toEqual(['FINISHED by SYSTEM']);
  await expect.poll(app.routes).toEqual(['HomeScreen', 'ListenerFeedbackScreen', CHECKOUT]);
  const { balance } = backend.person('customer').wallet;

  await payAtGateway(page);
  await expect(page.getByText('300 coins successfully added to your wallet!')).toBeVisible();
  expect(await app.routes()).toEqual(['HomeScreen', 'ListenerFeedbackScreen']);
  await app.navigate('HomeScreen');
  await expect(page.getByRole('button', { name: /^Wallet/ })).toContainText(String(balance + 300));
});

test('a wallet that outlives its call sells as any other', async ({ app, page, backend, startTalking }) => {
  await startTalking();
  await openSheet(app);
  await button(page, 'View more plans').click();
  await packageTile(page, 100).click();
  await page.clock.fastForward(600_000);
  await expect.poll(app.routes).toEqual(['HomeScreen', 'ListenerFeedbackScreen', 'WalletScreen']);

  await button(page, 'Add 100 coins').click();
  await payAtGateway(page);
  await expect(page.getByText('100 coins successfully added to your wallet!')).toBeVisible();
  expect(await app.routes()).toEqual(['HomeScreen', 'ListenerFeedbackScreen', 'WalletScreen']);
  expect(backend.requests(ORDER)[0]!.body).toMatchObject({ source: 'wallet_screen' });
  expect(backend.requests(VALIDATION)[0]!.body).not.toHaveProperty('booking_id');
});

test('a heartbeat that a purchase has overtaken takes no coins back', async ({ app, page, startTalking }) => {
  await startTalking({ canSwitch: true });
  await openSheet(app);
  await button(rechargeSheet(app), 'Add Coins').click();
  await expect(gatewayPage(page)).toBeVisible();
  const held: Route[] = [];
  await page.route('**/bookings/bookings/*/', (route) => held.push(route));
  await page.clock.fastForward(60_000);
  await expect.poll(() => held.length).toBe(1);
  const reload = page.waitForResponse(/\/wallets\/wallet\//);
  await payAtGateway(page);
  await expect.poll(app.routes).toEqual(IN_CALL);
  await (await reload).finished(); // later, it would put the balance right again

  const answered = page.waitForResponse('**/bookings/bookings/*/');
  await held[0]!.fulfill({ json: { status: BOOKING_STATUS.ONGOING, balance: 5 } });
  await (await answered).finished();
  await button(page, 'Switch to video').click();
  await expect(switchPanel(app)).toContainText('Requesting to join video call with Priya');
});

test('coins can be added though the host’s app isn’t told that the call runs, and it hears soon after', async ({
  app,
  page,
  backend,
  startTalking,
}) => {
  backend.failCallStep('customer', 'updateCustom', Infinity);
  await startTalking();
  await openSheet(app);
  await expect(packageTile(page, 300)).toBeChecked();
  expect(backend.calls()).toMatchObject([
    { custom: { bookingDetails: { status: BOOKING_STATUS.SCHEDULED } } },
  ]);

  backend.mendCalls();
  await expect
    .poll(backend.calls)
    .toMatchObject([{ custom: { bookingDetails: { status: BOOKING_STATUS.ONGOING } } }]);
});

test('a minute is paid for once, also where the answer to its heartbeat is lost', async ({
  page,
  backend,
  startTalking,
}) => {
  await startTalking();
  const givenUp = page.waitForEvent('console', (message) =>
    message.text().startsWith('Error updating the booking'),
  );
  backend.lose('PATCH /bookings/bookings/*/');
  await page.clock.fastForward(60_000);
  await givenUp;
  expect(backend.person('customer').wallet.balance).toBe(230);
});

test('and so is the first, where the answer to "the call runs" is lost', async ({
  app,
  page,
  backend,
  ringForTenMinutes,
}) => {
  const host = await ringForTenMinutes();
  backend.lose('PATCH /bookings/bookings/*/');
  await answerCall(host, app);
  await untilOngoing(backend);
  await page.clock.fastForward(60_000);
  await expect.poll(() => knownBalance(page)).toBe(230);
});

test('a connection that is given up under the checkout takes only the call away', async ({
  app,
  page,
  backend,
  startTalking,
}) => {
  await startTalking();
  await openSheet(app);
  await button(rechargeSheet(app), 'Add Coins').click();
  await expect(gatewayPage(page)).toBeVisible();

  backend.forceCallState('customer', { callingState: 'reconnecting-failed' });
  await expect.poll(app.routes).toEqual(['HomeScreen', CHECKOUT]);
  await payAtGateway(page);
  await expect(page.getByText('300 coins successfully added to your wallet!')).toBeVisible();
  expect(await app.routes()).toEqual(['HomeScreen']);
});

test('whatever is bought above a call lengthens it, and every way back leads to it', async ({
  app,
  page,
  backend,
  startTalking,
}) => {
  const host = await startTalking();
  const openWallet = async () => {
    await openSheet(app);
    await button(page, 'View more plans').click();
  };
  const buyOffer = (title: RegExp) => page.getByRole('button', { name: title }).click();
  async function buyPackage() {
    await expect.poll(app.routes).toEqual([...IN_CALL, 'WalletScreen']);
    await packageTile(page, 100).click();
    await button(page, 'Add 100 coins').click();
  }
  async function payForMinutes(secondsLeft: number) {
    await payAtGateway(page);
    await expect.poll(app.routes).toEqual(IN_CALL);
    await expectTimeLeft([app, host], secondsLeft);
  }

  await openWallet();
  await buyPackage();
  await payForMinutes(1200);
  await openWallet();
  await buyOffer(/^Just say hello/);
  await payForMinutes(1500);
  // However the wallet got there.
  await app.navigate('WalletScreen');
  await buyPackage();
  await payForMinutes(2100);

  backend.fail(ORDER, { status: 400, body: { message: 'This package is sold out' } });
  await openSheet(app);
  await button(rechargeSheet(app), 'Add Coins').click();
  await expect(page.getByText('This package is sold out')).toBeVisible();
  await buyPackage();
  await payForMinutes(2700);

  for (const leave of [app.pressBack, () => button(page, 'Back').click()]) {
    await openWallet();
    await buyOffer(/^Talk longer/);
    await payAtGateway(page, 'dismissed');
    await expect(button(page, 'Try Again')).toBeVisible();
    await leave();
    await expect.poll(app.routes).toEqual(IN_CALL);
    await expect(page.getByRole('dialog')).toBeHidden();
  }
  expect(backend.calls()).toMatchObject([{ isOver: false }]);
});

test('minutes that are paid for while the call has lost its connection come once that is back', async ({
  app,
  page,
  backend,
  startTalking,
}) => {
  const host = await startTalking();
  await openSheet(app);
  await button(rechargeSheet(app), 'Add Coins').click();
  await expect(gatewayPage(page)).toBeVisible();
  backend.breakCallConnection('customer');
  await expect(page.getByText(/reconnecting/i)).toBeAttached();
  await payAtGateway(page);
  await page.clock.fastForward(5000);
  await expect(button(page, 'Back')).toBeVisible(); // the checkout still waits

  backend.mendCalls();
  await expect.poll(app.routes).toEqual(IN_CALL);
  await expectTimeLeft([app, host], 2400);
});

test('coins that were paid for before a call and come during it lengthen it', async ({
  app,
  page,
  backend,
  openBoth,
}) => {
  const payments = { retry_config: { max_retries: 0 }, script: Array(99).fill('pending') };
  backend.changeWorld({ calls: { call_timer: 600 }, payments });
  const host = await openBoth();
  await (await choosePackage(page)).click();
  await payAtGateway(page);
  await button(page, 'Go back home').click();
  await ringPriya(app, backend);
  await answerCall(host, app);

  backend.changeWorld({ payments: { script: [] } });
  await app.setInBackground(true);
  await app.setInBackground(false);
  await expectTimeLeft([app, host], 1200);
});

test('the sheet keeps a choice while it is on offer, and sells nothing without one', async ({
  app,
  page,
  backend,
  startTalking,
}) => {
  await startTalking();
  async function reopen() {
    await app.pressBack();
    await expect(rechargeSheet(app)).toBeHidden();
    await openSheet(app);
  }

  backend.fail(PACKAGES, { status: 400 });
  await openSheet(app);
  await expect(rechargeSheet(app)).toContainText('Coins can’t be added right now');

  await reopen();
  await packageTile(page, 600).click();
  await reopen();
  await expect(packageTile(page, 600)).toBeChecked();

  backend.fail(PACKAGES, {
    status: 200,
    body: { packages: [{ id: 1, amount: 99, currency: 'INR', duration_info: '10 min' }] },
  });
  await reopen();
  const tenMinutes = page.getByRole('radio', { name: '10 min, ₹99' });
  await expect(tenMinutes).not.toBeChecked();
  await expect(button(rechargeSheet(app), 'Add Coins')).toBeDisabled();

  await tenMinutes.click();
  await button(rechargeSheet(app), 'Add Coins').click();
  await payAtGateway(page);
  await expect.poll(app.routes).toEqual(IN_CALL);
  await expectTimeLeft([app], 1200);
});
