import { expect, test, type Backend, type Phone } from './support/test';

const CHECKOUT = 'RedirectingToRazorpayScreen';

interface Gateway {
  /** The native method that opens its sheet, and what that must be given. */
  opening: string;
  given(orderId: string): object;
  close(phone: Phone, orderId: string): void;
  succeed(phone: Phone, orderId: string, signature: string): void;
}

const juspaySays = (phone: Phone, event: string, status?: string) =>
  phone.emit('HyperEvent', JSON.stringify({ event, payload: { status } }));

const gateways = {
  razorpay: {
    opening: 'RNRazorpayCheckout.open',
    given: (order_id) => ({ order_id, key: 'rzp_local', amount: 9900, prefill: { name: 'Arjun' } }),
    close: (phone) => phone.emit('Razorpay::PAYMENT_ERROR', { code: 0, description: 'Cancelled' }),
    succeed: (phone, razorpay_order_id, razorpay_signature) =>
      phone.emit('Razorpay::PAYMENT_SUCCESS', { razorpay_order_id, razorpay_signature }),
  },
  cashfree: {
    opening: 'CashfreePgApi.doWebPayment',
    given: (orderID) => ({ orderID, payment_session_id: `session_${orderID}`, environment: 'PRODUCTION' }),
    close: (phone, orderID) => phone.emit('cfFailure', JSON.stringify({ orderID, error: '{}' })),
    succeed: (phone, orderId) => phone.emit('cfSuccess', orderId),
  },
  juspay: {
    opening: 'HyperSdkReact.process',
    given: (orderId) => ({ service: 'in.juspay.hyperpay', payload: { orderId } }),
    close: (phone) => juspaySays(phone, 'process_result', 'backpressed'),
    succeed: (phone) => juspaySays(phone, 'process_result', 'charged'),
  },
} satisfies Record<string, Gateway>;

async function openCheckout(phone: Phone, backend: Backend, gateway: keyof typeof gateways) {
  backend.changeWorld({ payments: { gateway } });
  phone.answer('HyperSdkReact.initiate', () => juspaySays(phone, 'initiate_result'));
  phone.open({ as: 'customer' });
  await expect.poll(phone.routes).toEqual(['HomeScreen']);
  const selectedPackage = { id: 1, coins: 100, amount: 99, currency: 'INR' };
  phone.navigate(CHECKOUT, { selectedPackage, source: 'wallet_screen' });
  await expect.poll(() => phone.calls(gateways[gateway].opening)).toHaveLength(1);
  return backend.world.payments.orders[0]!;
}

for (const name of Object.keys(gateways) as (keyof typeof gateways)[]) {
  test(`${name}: closed, tried again and paid`, async ({ phone, backend }) => {
    const gateway: Gateway = gateways[name];
    const order = await openCheckout(phone, backend, name);
    const [given] = phone.calls(gateway.opening)[0]!;
    expect(typeof given === 'string' ? JSON.parse(given) : given).toMatchObject({
      ...gateway.given(order.id),
    });

    gateway.close(phone, order.id);
    await phone.press('Try Again');
    await expect.poll(() => phone.calls(gateway.opening)).toHaveLength(2);
    order.receipt = { payment_id: 'p1', signature: 's1' };
    gateway.succeed(phone, order.id, 's1');

    await expect.poll(phone.routes).toEqual(['HomeScreen', 'WalletScreen']);
    expect(backend.requests('POST /payments/orders/order/')).toHaveLength(1);
    expect(backend.person('customer').wallet.balance).toBe(340);
    // The home warms Juspay again, whichever gateway ran.
    await expect.poll(() => phone.calls('HyperSdkReact.createHyperServices')).toHaveLength(2);
    expect(phone.calls('HyperSdkReact.terminate')).toHaveLength(1);
  });
}

test('somebody pays in another app, for which the phone closes this one: the coins come at the next start', async ({
  phone,
  backend,
}) => {
  const order = await openCheckout(phone, backend, 'cashfree');
  order.receipt = { payment_id: 'p1', signature: 's1' };
  phone.restart();
  await expect.poll(() => backend.person('customer').wallet.balance).toBe(340);
  await phone.find('340');
});

test('Juspay’s page has the back key and the keyboard while it is up @android', async ({
  phone,
  backend,
}) => {
  const isKeyboardOurs = () => phone.views('KeyboardControllerView')[0]?.props.enabled;
  phone.answer('HyperSdkReact.onBackPressed', () => true);
  await openCheckout(phone, backend, 'juspay');
  await expect.poll(isKeyboardOurs).toBe(false);
  phone.pressBack();
  await expect.poll(() => phone.calls('HyperSdkReact.onBackPressed')).toHaveLength(1);

  gateways.juspay.close(phone);
  await phone.find('Payment Failed');
  await expect.poll(isKeyboardOurs).toBe(true);
  phone.pressBack();
  await expect.poll(phone.routes).toEqual(['HomeScreen']);
});
