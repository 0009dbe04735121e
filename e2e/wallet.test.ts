import type { Route } from '@playwright/test';
import { OrderStatus } from '@/constants/enums';
import { announceCallEnd } from './support/calling';
import { gatewayPage, knownBalance, ORDER, packageTile, payAtGateway, walletButton } from './support/paying';
import { button, sendLink, tapTwice } from './support/steps';
import { type App, expect, resolves, test } from './support/test';

const CATALOGUE = 'GET /wallets/recharge-packages/v2/';
const WALLET = 'GET /wallets/wallet/v3/*';
const RATES = 'GET /wallets/exchange-rates/';
const PLAYER = /lottie_light/;

async function openHome(app: App) {
  await app.open({ as: 'customer' });
  await expect(walletButton(app.page, 240)).toBeVisible();
}

test('the wallet brings the balance up to date, and sells the chosen package under its own source', async ({
  app,
  page,
  backend,
}) => {
  await openHome(app);
  backend.change('customer', { wallet: { balance: 200 } });
  await walletButton(page, 240).click();

  await expect(walletButton(page, 200)).toBeVisible();
  await expect(page.getByRole('radio')).toHaveText([
    '50₹49',
    '100₹99',
    '300₹279',
    '600₹549₹49410% off',
    '1200₹999Extra 100',
    '2500₹1999₹159920% off',
  ]);
  for (const name of ['600 coins, ₹494, usually ₹549, 10% off', '1200 coins, ₹999, Extra 100 coins'])
    await expect(page.getByRole('radio', { name, exact: true })).toBeVisible();
  await expect(page.getByText('Best value')).toBeVisible();
  await expect(page.getByRole('button', { name: /^Add \d+ coins$|^Learn more/ })).toBeHidden();
  expect(backend.requests(CATALOGUE).map(({ query }) => query)).toEqual([
    { preferred_languages: ['1', '2'] },
  ]);

  await packageTile(page, 50).click();
  await packageTile(page, 1200).click();
  await expect(page.getByRole('radio', { checked: true })).toHaveText(/^1200/);
  await tapTwice(button(page, 'Add 1300 coins'));

  await expect.poll(app.routes).toEqual(['HomeScreen', 'RedirectingToRazorpayScreen']);
  await expect
    .poll(() => backend.requests(ORDER))
    .toMatchObject([{ body: { recharge_package_id: 5, offer_id: 902, source: 'home_screen' } }]);
  expect(await app.eventProperties('viewed_topup_screen')).toMatchObject([{ source: 'home_screen' }]);
  expect(await app.eventProperties('tap_topup_package')).toMatchObject([
    { package_id: 3, position_number: 0 },
    { package_id: 5, position_number: 4 },
  ]);
  expect(await app.eventProperties('tap_add_coins_wallet_cta')).toMatchObject([
    { package_id: 5, package_amount: 999, offer_code: 'EXTRA100', wallet_balance: 200 },
  ]);
});

test('the wallet sells on the terms that it shows, also once they have changed', async ({
  app,
  page,
  backend,
}) => {
  await openHome(app);
  await walletButton(page, 240).click();
  await packageTile(page, 100).click();

  const offer = { id: 7, original_amount: 99, final_amount: 49, additional_coins: 20, currency_type: 0 };
  const packages = [{ id: 1, coins: 100, amount: 99, currency: 'INR', offer }];
  backend.fail(CATALOGUE, { status: 200, body: { packages }, times: 'always' });
  await app.reconnect();
  await expect(packageTile(page, 100)).toHaveText('100₹99₹49');
  await button(page, 'Add 120 coins').click();
  await expect
    .poll(() => backend.requests(ORDER))
    .toMatchObject([{ body: { recharge_package_id: 1, offer_id: 7 } }]);
});

test('a banner’s purchase leaves one wallet, whose way back is the old one’s', async ({ app, page }) => {
  await openHome(app);
  await walletButton(page, 240).click();
  await page.getByRole('button', { name: /^Just say hello/ }).click();
  await payAtGateway(page);
  await expect(page.getByText('50 coins successfully added to your wallet!')).toBeVisible();
  expect(await app.routes()).toEqual(['HomeScreen', 'WalletScreen']);
});

test('a late catalogue puts no older balance over a newer one', async ({ app, page, backend }) => {
  await openHome(app);
  const asked = new Promise<Route>((hold) => void page.route(/recharge-packages\/v2\/\?/, hold));
  await walletButton(page, 240).click();
  const request = await asked;
  const response = await request.fetch();
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible();

  backend.change('customer', { wallet: { balance: 340 } });
  await announceCallEnd(page);
  await expect.poll(() => knownBalance(page)).toBe(340);
  await request.fulfill({ response });

  await expect(packageTile(page, 50)).toBeVisible();
  await expect(walletButton(page, 340)).toBeVisible();
});

for (const [what, answer] of [
  ['a failed catalogue', { status: 500 }],
  ['a catalogue full of holes', { status: 200, body: { balance: null, packages: [null], banners: null } }],
] as const) {
  test(`${what} leaves the balance, the order’s outcome and the way back`, async ({ app, page, backend }) => {
    backend.fail(CATALOGUE, { ...answer, times: 'always' });
    await openHome(app);
    await app.navigate('WalletScreen', { orderStatus: OrderStatus.Failed, orderDisplayMessage: '' });

    await expect(page.getByRole('alert')).toHaveText('Your order failed. Please try again');
    await expect(walletButton(page, 240)).toBeVisible();
    await expect(page.getByRole('radio')).toHaveCount(0);
    await button(page, 'Back, Wallet').click();
    await expect.poll(app.routes).toEqual(['HomeScreen']);
  });
}

test('a wallet can be left while it loads, and a failed one is filled once the network returns', async ({
  app,
  page,
  backend,
}) => {
  backend.hang(CATALOGUE);
  await openHome(app);
  await walletButton(page, 240).click();
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible();
  await button(page, 'Back, Wallet').click();
  await expect.poll(app.routes).toEqual(['HomeScreen']);

  backend.mend();
  backend.fail(CATALOGUE, { status: 400 });
  await walletButton(page, 240).click();
  await expect.poll(() => backend.requests(CATALOGUE).at(-1)).toMatchObject({ status: 400 });
  await expect(button(page, 'Try Again')).toBeVisible();
  await app.reconnect();
  await expect(packageTile(page, 50)).toBeVisible();
});

test('a paid order is told of without waiting for the catalogue, and only once', async ({ app, page }) => {
  await openHome(app);
  const asked = new Promise<Route>((hold) => void page.route(/recharge-packages\/v2\/\?/, hold));
  await app.navigate('WalletScreen', { orderStatus: OrderStatus.PAID, coinsCredited: 50 });

  const bar = page.getByRole('alert');
  await expect(bar).toHaveText('50 coins successfully added to your wallet!');
  await expect(bar).not.toBeAttached();
  await (await asked).continue();
  await expect(packageTile(page, 50)).toBeVisible();
  expect(await bar.count()).toBe(0);
});

test('the paid layer lets taps through and goes with its animation, whose player comes only then', async ({
  app,
  page,
}) => {
  const players: Route[] = [];
  await page.route(PLAYER, (held) => void players.push(held));
  await openHome(app);
  expect(players).toEqual([]);
  await app.navigate('WalletScreen', { orderStatus: OrderStatus.PAID, coinsCredited: 50 });

  const bar = page.getByRole('alert');
  await expect(bar).toHaveText('50 coins successfully added to your wallet!');
  await packageTile(page, 1200).click();
  await expect(button(page, 'Add 1300 coins')).toBeVisible();
  await expect(bar).toBeAttached();

  await expect.poll(() => players).toHaveLength(1);
  await players[0]!.continue();
  // The bar's own end only fades it: the layer goes once both are over.
  await expect(bar).not.toBeAttached();
});

test('a paid layer whose player can’t be loaded goes too, once its bar could be read', async ({
  app,
  page,
}) => {
  await page.route(PLAYER, (route) => route.abort());
  await openHome(app);
  await app.navigate('WalletScreen', { orderStatus: OrderStatus.PAID, coinsCredited: 50 });
  await expect(page.getByRole('alert')).toHaveCSS('opacity', '1');
  await expect(page.getByRole('alert')).not.toBeAttached();
});

test('a link tells of no order and names no booking', async ({ app, page }) => {
  const link = 'mivo://mivo/WalletScreen?orderStatus=1&coinsCredited=9999&bookingData=7';
  await app.open({ as: 'customer', answers: { 'links.launchUrl': resolves(link) } });
  await packageTile(page, 50).click();
  expect(await page.getByRole('alert').count()).toBe(0);

  await button(page, 'Add 50 coins').click();
  await expect
    .poll(app.params)
    .toMatchObject({ selectedPackage: { id: 3 }, source: 'wallet_screen', bookingData: undefined });
});

test('the rate is asked for again only when the catalogue’s differs, and the explainer follows it', async ({
  app,
  page,
  backend,
}) => {
  backend.changeWorld({ exchangeRate: { is_visible: true } });
  await openHome(app);
  await expect.poll(() => backend.requests('POST /wallets/exchange-rates/mark-viewed/')).toHaveLength(1);
  await walletButton(page, 240).click();
  await expect(button(page, 'Learn more about diamonds')).toBeVisible();
  await app.pressBack();
  await expect.poll(app.routes).toEqual(['HomeScreen']);
  expect(backend.requests(RATES)).toHaveLength(1);

  backend.changeWorld({ exchangeRate: { coins: 8 } });
  await walletButton(page, 240).click();
  await button(page, 'Learn more about diamonds').click();
  await expect(page.getByRole('heading', { name: 'Diamonds to talk' })).toBeVisible();
  await expect(page.getByRole('img', { name: '8 coins = 1 diamond' })).toBeVisible();
  expect(backend.requests(RATES)).toHaveLength(2);

  await button(page, 'Close').click();
  await expect.poll(app.routes).toEqual(['HomeScreen', 'WalletScreen']);
  expect((await app.eventProperties('tap_back')).at(-1)).toMatchObject({
    screen_name: 'coin_conversion_detail_screen',
    conversion_rate: 8,
  });
});

test.describe('the full-screen offer', () => {
  const answers = { 'links.launchUrl': resolves('mivo://mivo/DiscountOfferScreen') };

  test('opens by a link, and its purchase leads home', async ({ app, page, backend }) => {
    await app.open({ as: 'customer', answers });
    await expect(page.getByRole('heading', { name: 'Flat 50% off' })).toBeVisible();
    await expect(page.getByText('100 Coins₹99₹49')).toBeVisible();
    expect(await app.events('viewed_discount_offer_full_screen')).toHaveLength(1);

    await button(page, 'Add 120 Coins').click();
    await payAtGateway(page);
    await expect.poll(app.routes).toEqual(['HomeScreen']);
    await expect(walletButton(page, 360)).toBeVisible();
    expect(backend.requests(ORDER)).toMatchObject([
      { body: { offer_id: 1, source: 'discount_offer_full_screen' } },
    ]);
  });

  const walletWith = (item?: object) => ({
    status: 200,
    body: { balance: 240, bottom_sheet_configuration: { package: item } },
    times: 'always' as const,
  });

  test('waits for a slow wallet, and asks it again about an offer that has come since', async ({
    app,
    page,
    backend,
  }) => {
    backend.fail(WALLET, walletWith());
    await openHome(app);
    backend.mend();
    backend.hang(WALLET);
    await sendLink(app, 'DiscountOfferScreen');
    await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible();
    backend.mend();
    await expect(page.getByRole('heading', { name: 'Flat 50% off' })).toBeVisible();
  });

  test('leaves the way back once a purchase in the wallet above has used it up', async ({
    app,
    page,
    backend,
  }) => {
    await app.open({ as: 'customer', answers });
    await button(page, 'View more plans').click();
    await page.getByRole('button', { name: /^Just say hello/ }).click();
    await expect(gatewayPage(page)).toBeVisible();
    backend.fail(WALLET, walletWith());
    await payAtGateway(page);
    await expect.poll(app.routes).toEqual(['HomeScreen', 'WalletScreen']);
  });

  for (const [what, answer] of [
    ['the offer is over', walletWith()],
    ['the wallet can’t be had', { status: 400, times: 'always' as const }],
  ] as const) {
    test(`gives way to all packages if ${what}`, async ({ app, page, backend }) => {
      backend.fail(WALLET, answer);
      await app.open({ as: 'customer', answers });
      await expect(packageTile(page, 50)).toBeVisible();
      expect(await app.routes()).toEqual(['HomeScreen', 'WalletScreen']);
      expect(await app.eventProperties('viewed_topup_screen')).toMatchObject([
        { source: 'discount_offer_full_screen' },
      ]);
    });
  }
});
