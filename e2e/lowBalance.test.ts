import { BOOKING_SOURCE } from '@/constants/enums';
import { tapCall } from './support/calling';
import { knownBalance, ORDER, payAtGateway, walletButton } from './support/paying';
import { button, sheet } from './support/steps';
import { enterChat, send, write } from './support/chatting';
import { type App, type Backend, expect, test } from './support/test';

const DEFAULTS = 'GET /wallets/recharge-packages/v2/default/';

const callPriya = (app: App) => tapCall(app, 'Priya', 'Video');

async function fallShort(app: App, backend: Backend) {
  backend.change('customer', { wallet: { balance: 4 } });
  await app.open({ as: 'customer' });
  await expect(walletButton(app.page, 4)).toBeVisible();
  await callPriya(app);
}

async function expectCredited(app: App, coins: number) {
  await payAtGateway(app.page);
  await expect(app.page.getByText(`${coins} coins successfully added to your wallet!`)).toBeVisible();
  await expect(walletButton(app.page, 4 + coins)).toBeVisible();
  expect(await app.routes()).toEqual(['HomeScreen', 'WalletScreen']);
  await expect(app.page.getByRole('dialog')).toBeHidden();
}

test('a plain package: the call’s own, with the way to all others', async ({ app, page, backend }) => {
  await fallShort(app, backend);
  await expect(sheet(page)).toContainText('30/minVideo Call300 Coins₹279');
  expect(backend.requests(DEFAULTS).map(({ query }) => query)).toEqual([{ preferred_languages: ['1', '2'] }]);

  await button(page, 'View more plans').click();
  await button(page, 'Back, Wallet').click();
  await callPriya(app);
  await button(page, 'Continue').click();

  await expectCredited(app, 300);
  const source = 'low_balance_bottom_sheet';
  expect((await app.eventProperties('viewed_topup_screen'))[0]).toMatchObject({ source });
  expect(backend.requests(ORDER)).toMatchObject([{ body: { recharge_package_id: 2, source } }]);
  expect(await app.eventProperties('tap_continue')).toMatchObject([
    { screen_name: 'home_screen', source: BOOKING_SOURCE.FEED, default_package_id: 2 },
  ]);
});

test('a package with an offer: the audio one, where the call has none', async ({ app, page, backend }) => {
  backend.change('customer', { offers: { version: 'v1', onLowBalance: true } });
  const animation = page.waitForResponse(/gift\.json/);
  await fallShort(app, backend);
  await expect(sheet(page)).toContainText('100 Coins₹99₹49');
  await animation;
  await button(page, 'Add 120 Coins').click();

  await expectCredited(app, 120);
  expect(backend.requests(ORDER)).toMatchObject([
    { body: { recharge_package_id: 1, offer_id: 1, source: 'discount_offer_bottom_sheet' } },
  ]);
  expect(await app.eventProperties('viewed_discount_offer_bottom_sheet')).toMatchObject([
    { offer_id: 1, package_amount: 99, offer_final_amount: 49, total_coins: 100 },
  ]);
});

test('the discount comes back with somebody who bought nothing, but not after a purchase', async ({
  app,
  page,
  backend,
}) => {
  backend.change('customer', { offers: { version: 'v1', onLowBalance: true } });
  await fallShort(app, backend);
  await button(page, 'View more plans').click();
  await button(page, 'Back, Wallet').click();
  await button(page, 'Add 120 Coins').click();
  await expectCredited(app, 120);

  await button(page, 'Back, Wallet').click();
  await button(page, 'Wallet: 124 coins').click();
  await expect(page.getByRole('radio', { name: /^50 coins/ })).toBeVisible();
  expect(backend.requests(DEFAULTS)).toHaveLength(2);
});

test('a list of offers: one after another, by priority', async ({ app, page, backend }) => {
  backend.change('customer', { offers: { onLowBalance: true } });
  await fallShort(app, backend);
  await expect(page.getByText('Flat 50% off')).toBeVisible();
  await button(page, 'Close offer').click();
  await expect(sheet(page)).toContainText('Talk longer');
  await sheet(page)
    .getByRole('button', { name: /^Add coins/ })
    .click();

  await expectCredited(app, 360);
  expect(backend.requests(ORDER)).toMatchObject([
    { body: { offer_id: 11, source: 'discount_offer_bottom_sheet' } },
  ]);
});

test('a slow server: the sheet is there at the tap, can be closed, and says when it failed', async ({
  app,
  page,
  backend,
}) => {
  backend.hang(DEFAULTS);
  await fallShort(app, backend);
  await expect(sheet(page).getByRole('progressbar', { name: 'Loading' })).toBeVisible();
  await app.pressBack();
  await expect(sheet(page)).toBeHidden();

  backend.mend();
  backend.fail(DEFAULTS, { status: 400 });
  await callPriya(app);
  await expect(sheet(page)).toContainText('Something went wrong. Please try again later.');
  await button(page, 'Try Again').click();
  await expect(button(page, 'Continue')).toBeVisible();
});

for (const [what, packages] of [
  ['no package', null],
  ['a package that can’t be sold', { video: { id: 2, coins: {} } }],
] as const) {
  test(`${what}: the sheet leads to all others`, async ({ app, page, backend }) => {
    backend.fail(DEFAULTS, { status: 200, body: { packages, offers: null } });
    await fallShort(app, backend);
    await button(page, 'View more plans').click();
    await expect.poll(app.routes).toEqual(['HomeScreen', 'WalletScreen']);
  });
}

for (const [where, open, call] of [
  ['the feed', (app: App) => app.open({ as: 'customer' }), callPriya],
  [
    'a chat',
    (app: App, backend: Backend) => enterChat(app, backend, 'customer', 'host'),
    ({ page }: App) => button(page, 'Video call').click(),
  ],
] as const) {
  test(`nobody with coins on the server is asked to buy some for a call from ${where}`, async ({
    app,
    page,
    backend,
  }) => {
    backend.change('customer', { wallet: { balance: 4 } });
    await open(app, backend);
    await expect.poll(() => knownBalance(page)).toBe(4);
    const start = await app.routes();
    backend.change('customer', { wallet: { balance: 304 } }); // a payment that took its time

    await call(app);
    await expect(page.getByText('You have enough coins. Please try again.')).toBeVisible();
    await expect(sheet(page)).toBeHidden();
    await call(app);
    await expect.poll(app.routes).toEqual([...start, 'ConnectingScreenTest']);
  });
}

test('a chat goes on after its purchase, also when the balance is what it was before the last messages', async ({
  app,
  page,
  backend,
}) => {
  backend.change('customer', {
    wallet: { balance: 50 },
    // The sheet comes for the refused message alone, and not by itself before it.
    chat: { free_message_balance: 0, coins_per_message: 50, trigger_offer_threshold_message_count: 9 },
  });
  await enterChat(app, backend, 'customer', 'host');
  await send(page, 'the last one');
  await write(page, 'one too many');
  await expect(sheet(page)).toContainText('50/message50 Coins₹49');
  await button(page, 'Continue').click();
  const allowance = page.waitForResponse(/\/chats\/config\//);
  await payAtGateway(page);
  await expect(page.getByText('50 coins successfully added to your wallet!')).toBeVisible();
  await (await allowance).finished();

  await button(page, 'Back, Wallet').click();
  await expect.poll(app.routes).toEqual(['HomeScreen', 'ChatScreen']);
  await send(page, 'one too many');
  expect(backend.person('customer').wallet.balance).toBe(0);
});
