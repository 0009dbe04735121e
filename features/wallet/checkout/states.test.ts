import { landingOf } from './landing';
import type { PaymentOrder } from './models';
import { holdsBackKey, next, type CheckoutEvent, type CheckoutState, type Outcome } from './states';

const order: PaymentOrder = { payment_gateway: 2, generated_order_id: 'o1', amount: 99, currency: 'INR' };
const juspayOrder = { ...order, payment_gateway: 3 };
const result = { order_id: 'o1' };
const paying = { stage: 'paying', order } as const;
const validating = { stage: 'validating', order, result, attempt: 0 } as const;
const failed = (by: 'gateway' | 'server', of = order) => ({ stage: 'failed', order: of, by }) as const;
const paid = (answer = {}) => ({ stage: 'paid', answer: { status: 1, ...answer } }) as const;

test.each<[string, CheckoutState, CheckoutEvent]>([
  ['a second tap on "Try Again"', paying, { type: 'tryAgain' }],
  ['a late tap on "Try Again"', validating, { type: 'tryAgain' }],
  ['a gateway’s second success', validating, { type: 'gatewaySucceeded', result }],
  ['a gateway’s error after its success', validating, { type: 'gatewayFailed' }],
  ['a gateway’s error after the verdict', paid(), { type: 'gatewayFailed' }],
  ['a failure after "paid"', paid(), { type: 'validated', verdict: { is: 'failed' } }],
  ['a second order', paying, { type: 'ordered', order: juspayOrder }],
])('%s changes nothing', (_, state, event) => expect(next(state, event)).toBe(state));

test.each([
  [{ max_retries: 3, retry_interval_in_ms: 2000 }, 4],
  [{ max_retries: 0, retry_interval_in_ms: 2000 }, 1],
  [{ max_retries: 3, retry_interval_in_ms: 0 }, 1],
  [null, 1],
])('with %j a pending order is validated %i times', (retry_config, times) => {
  let state: CheckoutState = { ...validating, order: { ...order, retry_config } };
  let asked = 0;
  for (; state.stage === 'validating' && asked < 10; asked++) {
    state = next(state, { type: 'validated', verdict: { is: 'pending' } });
  }
  expect([asked, state.stage]).toEqual([times, 'undecided']);
});

test.each<[CheckoutState, boolean]>([
  [{ stage: 'ordering' }, true],
  [paying, true],
  [validating, true],
  [failed('gateway'), false],
  [failed('server'), true],
  [failed('server', juspayOrder), false],
  [{ stage: 'undecided', order }, true],
  [{ stage: 'undecided', order: juspayOrder }, false],
])('the back key in %j is held: %s', (state, isHeld) => expect(holdsBackKey(state)).toBe(isHeld));

const rated = paid({ coins_credited: 120, show_app_rating_modal: true });
const wallet = (params: object) => ({
  at: 'wallet',
  params: { ...params, source: 'redirecting_to_razorpay_screen' },
});
const backInCall = { at: 'call', isPaid: true, notice: '120 coins successfully added to your wallet!' };

test.each<[string | null, Outcome, object]>([
  ['wallet_screen', rated, { ...wallet({ orderStatus: 1, coinsCredited: 120 }), asksForRating: true }],
  [null, paid(), { ...wallet({ orderStatus: 1, coinsCredited: 0 }), asksForRating: false }],
  ['discount_offer_full_screen', rated, { at: 'home', asksForRating: true }],
  ['recharge_coins_timer_cta', rated, backInCall],
  ['recharge_coins_gifts_cta', rated, backInCall],
  ['recharge_during_call_switch', rated, backInCall],
  ['recharge_coins_low_balance_alert', rated, backInCall],
  [
    'recharge_coins_timer_cta',
    { stage: 'broken' },
    { at: 'call', isPaid: false, notice: 'Your order failed. Please try again' },
  ],
  ['discount_offer_full_screen', { stage: 'broken' }, wallet({ orderStatus: 0 })],
  [
    'recharge_coins_timer_cta',
    { stage: 'noOrder', message: 'Sold out' },
    {
      at: 'wallet',
      params: {
        orderStatus: 0,
        orderDisplayMessage: 'Sold out',
        source: 'recharge_coins_timer_cta',
        bookingData: { id: 9 },
      },
    },
  ],
  ['low_balance_bottom_sheet', { stage: 'noOrder' }, wallet({ orderStatus: 0 })],
])('from %s, %j lands', (source, outcome, landing) =>
  expect(landingOf({ source, bookingData: { id: 9 } }, outcome)).toEqual(landing),
);
