import type { Page } from '@playwright/test';
import { stopClock, whileTimePasses } from './support/clock';
import { ORDER, payAtGateway } from './support/paying';
import { button, dismissSheet, scrollFeed } from './support/steps';
import { expect, test, type App, type Backend } from './support/test';

const OFFERS = 'GET /wallets/recharge-packages/offers/';
const LAYOUTS = 'GET /offers/layouts/';
const CATALOGUE = 'GET /wallets/recharge-packages/v2/';
const VIEWED = 'POST /offers/viewed/';

const popUp = (page: Page) => page.getByRole('dialog');
const idsIn = async (app: App, event: string) =>
  (await app.eventProperties(event)).map((seen) => seen.offer_id);
const field = (order: number, field_name: string, style: unknown = {}) => ({
  field_name,
  order,
  visible: true,
  style,
});

/** Before a request that hangs meanwhile is given up. */
const stopClockSoon = (page: Page) => stopClock(page, 10_000);

/** A list tells of its scrolling only while time passes, so a clock that stands is nudged. */
const whileScrolling = <Seen>(page: Page, look: () => Promise<Seen>) => whileTimePasses(page, 50, look);

const crashReports = async (app: App) => JSON.stringify(await app.calls('crashReports.recordError'));

const sendOffers = (backend: Backend, offers: unknown) =>
  backend.fail(OFFERS, { status: 200, body: { version: 'v2', offers }, times: 'always' });

test('pop-ups come by priority with a pause; then banners, once scrolled; one request tells what was seen', async ({
  app,
  page,
  backend,
}) => {
  const sticky = page.getByRole('button', { name: /^Flat 50% off/ });
  backend.change('customer', { offers: { pending: true, sticky: true, popUpCount: 3, viewedIds: [21] } });
  backend.hang(OFFERS);
  await page.clock.install();
  await app.open({ as: 'customer' });
  await expect(page.getByTestId('host-card').first()).toBeVisible();
  await stopClockSoon(page);
  backend.mend();

  await expect(popUp(page)).toContainText('A little gift for youFlat 50% off100 +20 coins@₹99₹49Add coins');
  const before = await page.getByRole('timer').textContent();
  await page.clock.runFor(1000);
  await expect(page.getByRole('timer')).not.toHaveText(before!);
  await expect(page.getByRole('timer')).toHaveText(/^00h : \d\dm : \d\ds left$/);
  await app.pressBack();
  await page.mouse.click(10, 10);
  await button(page, 'Close offer').click();

  await page.clock.runFor(499);
  await expect(popUp(page)).toHaveCount(0);
  await page.clock.runFor(300);
  // Extra coins have no old price.
  await expect(popUp(page)).toContainText('300 +60 coins@₹279Add coins');
  await page.clock.runFor(400); // until then it takes no touch
  await dismissSheet(page);
  await page.clock.runFor(500);
  await expect(popUp(page)).toContainText('Night saver');
  await button(page, 'Close offer').click();

  await page.clock.runFor(1000);
  await expect(popUp(page).or(sticky)).toHaveCount(0);
  await scrollFeed(page, 200);
  await whileScrolling(page, () => sticky.count()).toBe(1);
  await expect(sticky).toHaveText('Flat 50% off100 +20 coins@₹49');
  await expect.poll(async () => (await app.storage()).viewed_offers).toHaveLength(3);
  expect(backend.requests(VIEWED)).toEqual([]);

  await scrollFeed(page, 0);
  await whileScrolling(page, () => sticky.count()).toBe(0);
  await page.clock.runFor(5000);
  const record = { user_cohorts: ['local'], viewed_at: expect.stringMatching(/^\d{4}-.+\.\d{3}Z$/) };
  await expect
    .poll(() => backend.requests(VIEWED).map(({ body }) => body.offers))
    .toEqual([
      [
        { ...record, offer_id: 32, source: 'v2_sticky_bottom_banner', cohorts: ['gift'] },
        { ...record, offer_id: 11, source: 'v2_bottom_sheet', cohorts: ['chest'] },
        { ...record, offer_id: 22, source: 'v2_modal', offer_cohorts: ['gift'] },
      ],
    ]);
  expect(await idsIn(app, 'viewed_discount_offer_modal')).toEqual([22, 21]);
  expect(await idsIn(app, 'viewed_discount_offer_bottom_sheet')).toEqual([11]);
  expect(await idsIn(app, 'viewed_discount_sticky_bottom_banner')).toEqual([32]);
});

test('the queue starts again after another screen; an offer is bought on its terms, and is gone then', async ({
  app,
  page,
  backend,
}) => {
  backend.change('customer', { offers: { pending: true } });
  await app.open({ as: 'customer' });
  await button(page, 'Close offer').click();
  await button(page, 'View more plans').click();
  await expect.poll(app.routes).toEqual(['HomeScreen', 'WalletScreen']);
  await expect(popUp(page)).toHaveCount(0);

  await app.pressBack();
  await expect(popUp(page)).toContainText('Flat 50% off');
  await button(page, 'Add coins').click();
  await payAtGateway(page);
  await expect.poll(app.routes).toEqual(['HomeScreen', 'WalletScreen']);
  expect(backend.person('customer').wallet.balance).toBe(360);
  expect(backend.requests(ORDER)).toMatchObject([{ body: { recharge_package_id: 1, offer_id: 22 } }]);
  expect(await app.eventProperties('tap_add_coins_cta')).toMatchObject([
    { screen_name: 'discount_offer_modal', offer_id: 22, total_coins: 120 },
  ]);

  await app.pressBack();
  await expect(popUp(page)).toContainText('Talk longer');
});

test("the server's layouts change a surface, even one that shows already", async ({ app, page, backend }) => {
  backend.change('customer', { offers: { pending: true } });
  await app.open({ as: 'customer' });
  await expect(popUp(page)).toContainText('A little gift for you');
  await expect.poll(() => backend.requests(LAYOUTS)).toMatchObject([{ status: 200 }]);

  const components = [
    field(2, 'title', { color: '#00FF00' }),
    field(1, 'price'),
    field(2, 'original_coins'),
    { ...field(0, 'subtitle'), visible: false },
  ];
  backend.changeWorld({ offerLayouts: { modal: { components } } });
  await app.reconnect();
  await expect(popUp(page)).toHaveText('@₹99₹49Flat 50% off100 +20 coins');
  await expect(page.getByText('Flat 50% off')).toHaveCSS('color', 'rgb(0, 255, 0)');

  // There is none for the sheet, so it takes the modal's. A drag closes it.
  await button(page, 'Close offer').click();
  await expect(popUp(page)).toHaveText('@₹279Talk longer300 +60 coinsView more plans');
  await page.getByText('Talk longer').hover();
  await app.drag(page.getByText('Talk longer'), { y: 220 });
  await expect(popUp(page)).toHaveCount(0);
  expect(backend.requests(OFFERS)).toHaveLength(1);
});

test('odd offers and a wild layout leave the home alive and the modal closable', async ({
  app,
  page,
  backend,
}) => {
  const offer = { id: 1, render_type: 'modal', package: { id: 1, currency: 5 }, title: 'Odd one' };
  const cover = { position: 'absolute', top: -900, left: -900, width: 2000, height: 2000, zIndex: 99 };
  sendOffers(backend, [
    null,
    { ...offer, id: 2, render_type: 'hologram', priority: 9 },
    { ...offer, subtitle: { en: 'Hi' }, image: '/missing.png', animation: backend.url, final_amount: '49.5' },
  ]);
  const components = [
    null,
    field(1, 'offer_image', cover),
    field(2, 'title', { marginTop: 2000 }),
    field(3, 'subtitle', 7),
    field(4, 'price', null),
  ];
  backend.changeWorld({ offerLayouts: { modal: { gradient: { colors: 'red' }, components } } });
  await app.open({ as: 'customer' });

  await expect(page.getByText('Odd one')).toHaveCSS('margin-top', '2000px');
  await expect(popUp(page)).toHaveText('Odd one@49.5');
  await button(page, 'Close offer').click();
  await expect(popUp(page)).toHaveCount(0);

  sendOffers(backend, {});
  await page.reload();
  await expect.poll(() => backend.requests(OFFERS)).toMatchObject([{}, { status: 200 }]);
  await expect(page.getByTestId('host-card').first()).toBeVisible();
});

test("version 1's offer opens as one sheet, without what can't be read of it", async ({
  app,
  page,
  backend,
}) => {
  backend.change('customer', { offers: { version: 'v1', pending: true } });
  await app.open({ as: 'customer' });
  await expect(popUp(page)).toContainText('Flat 50% off');
  await dismissSheet(page);
  await expect(popUp(page)).toHaveCount(0);

  const offer = { id: 5, final_amount: '49', banner: { title: { en: 'Hello' }, image: 7 } };
  backend.fail(OFFERS, { status: 200, body: { version: 'v1', package: { id: 1, coins: '100', offer } } });
  await page.reload();
  await expect(popUp(page)).toHaveText('100 Coins49Add 100 CoinsView more plans');
});

test('agreeing to the guidelines brings the offer once, not also the one that was loaded before', async ({
  app,
  page,
  backend,
}) => {
  backend.change('newCustomer', { gender: 0, languageIds: [1], offers: { version: 'v1' } });
  await app.open({ as: 'newCustomer' });
  await expect(page.getByRole('img', { name: /^Page 1 of/ })).toBeAttached(); // came with the offer
  await button(page, 'I agree').click();

  await expect.poll(() => backend.requests(OFFERS)).toMatchObject([{ status: 200 }, { status: 200 }]);
  await expect(popUp(page)).toContainText('Flat 50% off');
  await dismissSheet(page);
  await expect(page.getByRole('heading', { name: 'Enter your username' })).toBeVisible();
  expect(await app.events('viewed_discount_offer_bottom_sheet')).toHaveLength(1);
});

test("pop-ups whose code can't be loaded are passed over", async ({ app, page, backend }) => {
  backend.change('customer', {
    offers: { pending: true },
    startUp: { username_popup_config: { home_screen: { enabled: true } } },
  });
  await page.route('**/allSurfaces-*.js', (route) => route.abort());
  await app.open({ as: 'customer' });

  await expect.poll(() => crashReports(app)).toContain('An offer broke');
  await expect(page.getByRole('heading', { name: 'Enter your username' })).toBeVisible();
});

for (const [when, retry] of Object.entries({
  'the network returns': (app: App) => app.reconnect(),
  'the feed is pulled': (app: App) => app.drag({ x: 200, y: 300 }, { y: 250 }),
})) {
  test(`offers that failed are loaded again when ${when}`, async ({ app, page, backend }) => {
    backend.change('customer', { offers: { pending: true } });
    backend.fail(OFFERS, { status: 400, times: 'always' });
    await app.open({ as: 'customer' });
    await expect.poll(async () => JSON.stringify(backend.requests(OFFERS))).toContain('"status":400');
    await expect(page.getByTestId('host-card').first()).toBeVisible();

    // Only now: the home's own visit loads them again too, and offline no pop-up's code would come.
    backend.mend();
    await retry(app);
    await expect(popUp(page)).toContainText('Flat 50% off');
  });
}

test('a host asks for neither offers nor layouts', async ({ app, page, backend }) => {
  await app.open({ as: 'host' });
  await expect(page.getByRole('switch', { name: 'Audio' })).toBeVisible();
  expect([...backend.requests(OFFERS), ...backend.requests(LAYOUTS)]).toEqual([]);
});

/** The clock stands from before the banners' first moment. */
async function openWallet(app: App, backend: Backend) {
  backend.hang(CATALOGUE);
  await app.page.clock.install();
  await app.open({ as: 'customer' });
  await app.navigate('WalletScreen');
  await expect.poll(() => backend.requests(CATALOGUE)).toHaveLength(1);
  await stopClockSoon(app.page);
  backend.mend();
}

const expectPage = (page: Page, number: number) =>
  whileScrolling(page, () => page.getByRole('img', { name: /^Page \d of/ }).getAttribute('aria-label')).toBe(
    `Page ${number} of 3`,
  );

test("the wallet's banners turn, each counts as seen once, and a tap buys the one in view", async ({
  app,
  page,
  backend,
}) => {
  const seen = async () =>
    (await app.eventProperties('viewed_discount_offer_wallet_banner')).map((view) => [
      view.position_number,
      view.offer_id,
    ]);
  await openWallet(app, backend);
  await expect.poll(seen).toHaveLength(1); // from here on they turn
  for (const number of [1, 2, 3, 1]) {
    await expectPage(page, number);
    await page.clock.runFor(3000);
  }
  await expectPage(page, 2);
  expect(await seen()).toEqual([
    [0, 42],
    [1, 41],
    [2, 43],
  ]);

  await page.getByRole('button', { name: /^Night saver/ }).click();
  await page.clock.resume();
  await expect
    .poll(() => backend.requests(ORDER))
    .toMatchObject([{ status: 200, body: { recharge_package_id: 4, offer_id: 41 } }]);
  expect(await app.eventProperties('tap_add_coins_cta')).toMatchObject([
    { screen_name: 'discount_offer_wallet_banner', position_number: 1 },
  ]);
});

test("version 1's wallet banners are pictures that turn and start over, and count as no offer", async ({
  app,
  page,
  backend,
}) => {
  backend.change('customer', { offers: { version: 'v1' } });
  await openWallet(app, backend);
  await expect(page.locator('img[src$="/poster/talk.svg"]')).toBeInViewport();

  for (const number of [1, 2, 3]) {
    await expectPage(page, number);
    await page.clock.runFor(4000);
  }
  await expectPage(page, 1);
  expect(await app.events('viewed_discount_offer_wallet_banner')).toEqual([]);
});
