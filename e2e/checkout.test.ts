import type { Page } from '@playwright/test';
import { PaymentGateway } from '@/constants/enums';
import { ringPriya, tapCall } from './support/calling';
import {
  CHECKOUT,
  choosePackage,
  gatewayPage,
  ORDER,
  payAtGateway,
  VALIDATION,
  walletButton,
} from './support/paying';
import { button, openFeed, sheet, signIn, tapTwice } from './support/steps';
import { type App, type Backend, expect, test } from './support/test';

interface Journey {
  app: App;
  page: Page;
  backend: Backend;
}

const { CASHFREE, JUSPAY, RAZORPAY } = PaymentGateway;
const CALL = 'ConnectingScreenTest';
const ADDED = '100 coins successfully added to your wallet!';
const NO_ORDER = 'No answer came. You haven’t been charged, so please try again.';

const heading = (page: Page, name: string) => page.getByRole('heading', { name });
const orders = (backend: Backend) => backend.world.payments.orders;

/** The gateway has the money, and its page doesn't know yet. */
const payInOtherApp = (backend: Backend) =>
  (orders(backend)[0]!.receipt = { payment_id: 'pay_1', signature: 'signature_1' });

async function returnToApp(app: App) {
  await app.setInBackground(true);
  await app.setInBackground(false);
}

async function buy(app: App) {
  await app.open({ as: 'customer' });
  await (await choosePackage(app.page)).click();
}

test.beforeEach(({ backend }) => {
  backend.changeWorld({ payments: { retry_config: { max_retries: 3, retry_interval_in_ms: 50 } } });
});

test.describe('buying coins', () => {
  for (const [gateway, outcome, sent] of [
    ['razorpay', 'paid', { payment_gateway: RAZORPAY, razorpay_payment_id: expect.stringMatching(/^pay_/) }],
    ['cashfree', 'paid', { payment_gateway: CASHFREE }],
    ['juspay', 'pending_vbv', { payment_gateway: JUSPAY, status: 'pending_vbv' }],
  ] as const) {
    test(`through ${gateway}: pending, pending, paid`, async ({ app, page, backend }) => {
      backend.changeWorld({ payments: { gateway, script: ['pending', 'pending'] } });
      await buy(app);
      await expect(gatewayPage(page)).toContainText(new RegExp(`${gateway}₹99.00`, 'i'));
      await payAtGateway(page, outcome);

      await expect(page.getByText(ADDED)).toBeVisible();
      await expect(walletButton(page, 340)).toBeVisible();
      expect(await app.routes()).toEqual(['HomeScreen', 'WalletScreen']);
      expect(backend.requests(ORDER)).toMatchObject([{ body: { source: expect.any(String) } }]);
      const validation = { body: { ...sent, generated_order_id: orders(backend)[0]!.id } };
      expect(backend.requests(VALIDATION)).toMatchObject([validation, validation, validation]);
    });
  }

  test('a payment that the bank holds up leads home, where its coins come by themselves', async ({
    app,
    page,
    backend,
  }) => {
    backend.changeWorld({ payments: { script: Array(7).fill('pending') } });
    await buy(app);
    await payAtGateway(page);
    await button(page, 'Go back home').click();
    expect(await app.routes()).toEqual(['HomeScreen']);
    await expect(page.getByText(ADDED)).toBeVisible();
    await expect(walletButton(page, 340)).toBeVisible();
  });

  test('an order refused with a 202 shows the server’s words, and no gateway', async ({
    app,
    page,
    backend,
  }) => {
    backend.changeWorld({
      payments: { refusal: { status: 202, message: 'Offer over', refresh_offers: true } },
    });
    await buy(app);
    await expect(page.getByText('Offer over')).toBeVisible();
    expect(await app.routes()).toEqual(['HomeScreen', 'WalletScreen']);
    expect(await app.calls('razorpay.open')).toEqual([]);
  });

  test('afterwards the home has the new balance and the new rate', async ({ app, page, backend }) => {
    backend.changeWorld({ exchangeRate: { is_visible: true, enable_dual_currency: true } });
    await buy(app);
    await expect(gatewayPage(page)).toBeVisible();
    // The wallet after the purchase must not be what brings them.
    backend.fail('GET /wallets/recharge-packages/v2/', { status: 400, times: 'always' });
    backend.changeWorld({ exchangeRate: { coins: 7 } });
    await payAtGateway(page);
    await expect.poll(app.routes).toEqual(['HomeScreen', 'WalletScreen']);
    await app.pressBack();

    await expect(walletButton(page, 340)).toBeVisible();
    await expect(page.getByRole('img', { name: '7 coins = 1 diamond' })).toBeVisible();
  });
});

test.describe('never paid twice', () => {
  test('double taps give one order and one gateway, and "Try Again" keeps the order', async ({
    app,
    page,
    backend,
  }) => {
    await app.open({ as: 'customer' });
    await tapTwice(await choosePackage(page));
    await payAtGateway(page, 'dismissed');
    await expect(heading(page, 'Payment Failed')).toBeVisible();
    expect(backend.requests(VALIDATION)).toEqual([]);

    await tapTwice(button(page, 'Try Again'));
    await payAtGateway(page);
    await expect(page.getByText(ADDED)).toBeVisible();
    expect(orders(backend)).toHaveLength(1);
    const opening = [{ order_id: orders(backend)[0]!.id }];
    expect(await app.calls('razorpay.open')).toMatchObject([opening, opening]);
  });

  test('a payment that the server calls failed is tried again for the same order', async ({
    app,
    page,
    backend,
  }) => {
    backend.changeWorld({ payments: { gateway: 'cashfree', script: ['failed'] } });
    await buy(app);
    await payAtGateway(page);
    await button(page, 'Try Again').click();
    await payAtGateway(page);
    await expect(walletButton(page, 340)).toBeVisible();
    expect(orders(backend)).toHaveLength(1);
    expect(await app.eventProperties('payment_failed')).toMatchObject([{ order_id: orders(backend)[0]!.id }]);
  });

  test('an order whose answer is lost is not sent again', async ({ app, page, backend }) => {
    backend.lose(ORDER);
    await buy(app);
    await expect(page.getByText(NO_ORDER)).toBeVisible();
    expect(backend.requests(ORDER)).toHaveLength(1);
  });
});

test.describe('never "failed" though paid, never paid without credit', () => {
  test('a lost validation is repeated and credited once, also without gender and country', async ({
    app,
    page,
    backend,
  }) => {
    backend.lose(VALIDATION);
    await app.open({ as: 'customer', storage: { gender: null, country: null } });
    await (await choosePackage(page)).click();
    await payAtGateway(page);
    await expect(page.getByText(ADDED)).toBeVisible();
    expect(backend.requests(VALIDATION)).toMatchObject([{ status: null }, { status: 200 }]);
    expect(backend.person('customer').wallet).toMatchObject({ balance: 340, recharge_count: 4 });
    await expect.poll(() => app.calls('meta.logPurchase')).toMatchObject([[99, 'INR', { user_id: '5002' }]]);
  });

  test('without any answer the payment counts as pending, until there is one', async ({
    app,
    page,
    backend,
  }) => {
    backend.cut(VALIDATION, { times: 'always' });
    await buy(app);
    await payAtGateway(page);
    await expect(button(page, 'Go back home')).toBeVisible();
    await expect(heading(page, 'Payment Processing')).toBeVisible();
    const isTold = expect(page.getByText(ADDED)).toBeVisible(); // it may come, and go, before the return has ended
    backend.mend();
    await returnToApp(app);
    await isTold;
    expect(await app.routes()).toEqual(['HomeScreen', 'WalletScreen']);
  });

  test('credited coins show although no answer has told of them', async ({ app, page, backend }) => {
    backend.lose(VALIDATION, { times: 'always' });
    await buy(app);
    await payAtGateway(page);
    await button(page, 'Go back home').click();
    await expect(walletButton(page, 340)).toBeVisible();
  });

  for (const gateway of ['cashfree', 'juspay'] as const) {
    test(`${gateway}’s page is closed by somebody who has paid in another app`, async ({
      app,
      page,
      backend,
    }) => {
      backend.changeWorld({ payments: { gateway } });
      await buy(app);
      await expect(gatewayPage(page)).toBeVisible();
      payInOtherApp(backend);
      await payAtGateway(page, 'dismissed');
      await expect(page.getByText(ADDED)).toBeVisible();
      await expect(walletButton(page, 340)).toBeVisible();
    });
  }

  test('whoever leaves during a validation gets the coins, and isn’t sold others meanwhile', async ({
    app,
    page,
    backend,
  }) => {
    backend.change('customer', { wallet: { balance: 4 } });
    backend.hang(VALIDATION);
    await buy(app);
    await payAtGateway(page);
    await expect.poll(() => backend.requests(VALIDATION)).toHaveLength(1);
    await expect(heading(page, 'Redirecting to Payments')).toBeVisible();
    await button(page, 'Back').click();
    await tapCall(app, 'Priya', 'Video');
    await expect.poll(() => backend.requests('GET /wallets/recharge-packages/v2/default/')).toHaveLength(1);
    await expect(button(page, 'Continue')).toBeHidden();

    backend.mend();
    await expect(page.getByText(/coins successfully added|You have enough coins/).first()).toBeVisible();
    await expect(walletButton(page, 104)).toBeVisible();
    expect(await app.routes()).toEqual(['HomeScreen']);
    await expect(page.getByText(/failed/i)).toHaveCount(0);
  });
});

/** What happens to somebody who pays: before the money is taken, and afterwards. */
interface Loss {
  gateway?: 'cashfree';
  before?: (journey: Journey) => unknown;
  after?: (journey: Journey) => unknown;
}

const losses: Record<string, Loss> = {
  'the login’s renewal': {
    async before({ app, backend }) {
      backend.expireToken('customer');
      backend.fail('POST /api/token/refresh', { status: 503, times: 'always' });
      await returnToApp(app);
      await expect.poll(() => backend.requests('POST /api/token/refresh')).not.toEqual([]);
    },
    async after({ app, backend }) {
      await expect.poll(() => backend.requests(VALIDATION).map(({ status }) => status)).toContain(401);
      backend.mend();
      await returnToApp(app);
    },
  },
  'the login': {
    before: ({ backend }) => backend.revokeTokens('customer'),
    async after({ app, page }) {
      await expect.poll(app.routes).toEqual(['LoginScreen']);
      await signIn(page, '9000000002');
    },
  },
  'all validations': {
    before: ({ backend }) => backend.cut(VALIDATION, { times: 'always' }),
    async after({ app, page, backend }) {
      await button(page, 'Go back home').click();
      await expect(walletButton(page, 4)).toBeVisible();
      await tapCall(app, 'Priya', 'Video');
      await expect(sheet(page)).toContainText('Payment Processing');
      backend.mend();
      await returnToApp(app);
    },
  },
  'the server’s view of the order': {
    before: ({ backend }) => backend.fail(VALIDATION, { status: 404, times: 'always' }),
    async after({ app, page, backend }) {
      await button(page, 'Go back home').click();
      backend.mend();
      await returnToApp(app);
    },
  },
  'the network': {
    before: ({ page }) =>
      page.route('**/orders/validate/', async (route) => {
        await page.context().setOffline(true);
        await route.abort('internetdisconnected').catch(() => {}); // the loss itself may have been faster
      }),
    async after({ page }) {
      await button(page, 'Go back home').click();
      await page.unroute('**/orders/validate/');
      await page.context().setOffline(false);
    },
  },
  'the process': {
    before: ({ backend }) => backend.cut(VALIDATION, { times: 'always' }),
    async after({ page, backend }) {
      await expect.poll(() => backend.requests(VALIDATION)).not.toEqual([]);
      await page.reload();
      backend.mend();
    },
  },
  'the process, with the gateway’s word': {
    gateway: 'cashfree',
    async before({ page, backend }) {
      payInOtherApp(backend);
      await page.reload();
    },
  },
};

for (const [what, { gateway = 'razorpay', before, after }] of Object.entries(losses)) {
  test(`somebody pays and loses ${what}: the coins come at the next chance, once`, async ({
    app,
    page,
    backend,
  }) => {
    backend.changeWorld({ payments: { gateway } });
    backend.change('customer', { wallet: { balance: 4 } });
    await buy(app);
    await expect(gatewayPage(page)).toBeVisible();
    await before?.({ app, page, backend });
    if (after) await payAtGateway(page);
    await after?.({ app, page, backend });

    // Both at once: a notice may be gone before a slow start has drawn the home.
    await expect(page.getByText(ADDED)).toHaveCount(1);
    await expect(walletButton(page, 104)).toBeVisible();
    const announced = (await app.calls('dialogs.toast')).filter(([text]) => text === ADDED);
    expect(announced.length).toBeLessThan(2);
    expect(orders(backend)).toHaveLength(1);
    expect(backend.person('customer').wallet).toMatchObject({ balance: 104, recharge_count: 4 });
    await expect.poll(app.storage).toMatchObject({ unfinished_payments: [] });
  });
}

test.describe('never stuck', () => {
  const order = { generated_order_id: 'o1', amount: 99, currency: 'INR' };
  for (const [what, body] of [
    ['an unknown gateway', { ...order, payment_gateway: 9 }],
    ['an order without its gateway’s data', { ...order, payment_gateway: JUSPAY }],
    [
      'a gateway that throws',
      { ...order, payment_gateway: CASHFREE, metadata: { payment_session_id: 's1' } },
    ],
  ] as const) {
    test(`${what} ends in "Payment Failed", which the back key leaves`, async ({ app, page, backend }) => {
      backend.fail(ORDER, { status: 200, body });
      await app.open({ as: 'customer' });
      await app.answer('cashfree.startWebCheckout', () => {
        throw new Error('No session');
      });
      await (await choosePackage(page)).click();
      await expect(heading(page, 'Payment Failed')).toBeVisible();
      await app.pressBack();
      await expect.poll(app.routes).toEqual(['HomeScreen']);
    });
  }

  for (const [what, isOrdered, seconds] of [
    ['a gateway that neither opens nor answers', true, 20],
    ['an order without an answer', false, 5],
  ] as const) {
    test(`${what} can be left after ${seconds} seconds, and nothing opens later`, async ({
      app,
      page,
      backend,
    }) => {
      await page.clock.install();
      if (!isOrdered) backend.hang(ORDER);
      await app.open({ as: 'customer', answers: { 'razorpay.open': () => new Promise(() => {}) } });
      await (await choosePackage(page)).click();
      const openings = isOrdered ? 1 : 0;
      await expect.poll(() => app.calls('razorpay.open')).toHaveLength(openings);
      await expect.poll(() => backend.requests(ORDER)).toHaveLength(1);
      await expect(heading(page, 'Redirecting to Payments')).toBeVisible();
      await expect(button(page, 'Back')).toBeHidden();

      await page.clock.fastForward(seconds * 1000);
      await button(page, 'Back').click();
      await expect.poll(app.routes).toEqual(['HomeScreen']);
      backend.mend();
      await expect.poll(() => orders(backend)).toHaveLength(1);
      expect(await app.calls('razorpay.open')).toHaveLength(openings);
    });
  }

  test('an order request that hangs ends in the wallet', async ({ app, page, backend }) => {
    backend.hang(ORDER);
    await app.open({ as: 'customer' });
    const buyButton = await choosePackage(page);
    // The browser's own clock counts a request's limit, and no test can move that.
    await page.evaluate(() => void (devTools.retryingApiClient.defaults.timeout! /= 15));
    await buyButton.click();
    await expect(page.getByText(NO_ORDER)).toBeVisible();
    expect(await app.routes()).toEqual(['HomeScreen', 'WalletScreen']);
    expect(backend.requests(ORDER)).toHaveLength(1);
  });

  test('the back key closes Juspay’s page, and support can be written to', async ({ app, page, backend }) => {
    backend.changeWorld({ payments: { gateway: 'juspay' } });
    await buy(app);
    await expect(gatewayPage(page)).toBeVisible();
    await app.pressBack();
    await expect(heading(page, 'Payment Failed')).toBeVisible();

    await app.answer('links.open', async () => {});
    await page.getByRole('link', { name: 'support@example.com' }).click();
    await expect
      .poll(() => app.calls('links.open'))
      .toEqual([[expect.stringMatching(/^mailto:support@example.com.*9000000002.*Hindi/)]]);
    await expect
      .poll(() => app.eventProperties('tap_contact_customer_support'))
      .toMatchObject([{ preferred_languages: '1, 2' }]);
  });
});

test.describe('among other screens', () => {
  const selectedPackage = { id: 1, coins: 100, amount: 99, currency: 'INR' };

  async function payDuringCall(app: App, backend: Backend) {
    backend.hang(VALIDATION);
    await app.open({ as: 'customer' });
    await ringPriya(app, backend);
    await app.navigate(CHECKOUT, {
      selectedPackage,
      source: 'recharge_coins_timer_cta',
      bookingData: { id: 31 },
    });
    await payAtGateway(app.page);
    await expect.poll(() => backend.requests(VALIDATION)).toHaveLength(1);
  }

  test('a purchase during a call holds the back key, and returns to the call', async ({
    app,
    page,
    backend,
  }) => {
    await payDuringCall(app, backend);
    await app.pressBack();
    expect(await app.routes()).toEqual(['HomeScreen', CALL, CHECKOUT]);

    backend.mend();
    await expect(page.getByText(ADDED)).toBeVisible();
    expect(await app.routes()).toEqual(['HomeScreen', CALL]);
    expect(backend.requests(VALIDATION)).toMatchObject([{ body: { booking_id: 31 } }]);
  });

  test('a covered checkout leaves the back key alone, and takes only itself away', async ({
    app,
    backend,
  }) => {
    await payDuringCall(app, backend);
    await app.navigate('ListenerFeedbackScreen');
    await app.navigate('PaymentProcessingScreen');
    await app.pressBack();
    await expect.poll(app.routes).toEqual(['HomeScreen', CALL, CHECKOUT, 'ListenerFeedbackScreen']);

    backend.mend();
    await expect.poll(app.routes).toEqual(['HomeScreen', CALL, 'ListenerFeedbackScreen']);
  });

  test('a purchase from the full-screen offer leads to a fresh home', async ({ app, page, backend }) => {
    await openFeed(app, backend);
    await app.navigate('ProfileScreen');
    await app.navigate(CHECKOUT, { selectedPackage, source: 'discount_offer_full_screen' });
    await expect(gatewayPage(page)).toBeVisible();
    const feeds = backend.requests('GET /mivo/experts/feed/').length; // a slow start asks twice
    await payAtGateway(page);
    await expect.poll(() => backend.requests('GET /mivo/experts/feed/').length).toBeGreaterThan(feeds);
    await expect(walletButton(page, 340)).toBeVisible();
    expect(await app.routes()).toEqual(['HomeScreen']);
  });
});
