import { OrderStatus, PaymentGateway, PaymentStatus } from '@/constants/enums';
import { landingOf } from './landing';
import type { PaymentOrder } from './models';
import { holdsBackKey, next, type CheckoutEvent, type CheckoutState, type Outcome } from './states';

const { RAZORPAY, JUSPAY } = PaymentGateway;
const { PAID } = PaymentStatus;

const order: PaymentOrder = {
  payment_gateway: RAZORPAY,
  generated_order_id: 'o1',
  amount: 99,
  currency: 'INR',
};
const juspayOrder = { ...order, payment_gateway: JUSPAY };
const paying = { stage: 'paying', order } as const;
const validating = { stage: 'validating', order, isReported: true, retry: 0 } as const;
const denied = { ...validating, isReported: false };
const undecided = (isReported = true, of = order) => ({ stage: 'undecided', order: of, isReported }) as const;
const failed = (by: 'gateway' | 'server', of = order) => ({ stage: 'failed', order: of, by }) as const;
const paid = (answer = {}) => ({ stage: 'paid', answer: { status: PAID, ...answer } }) as const;
const verdict = (is: 'paid' | 'failed' | 'pending' | 'unknown') =>
  ({
    type: 'validated',
    verdict: is === 'paid' ? { is, answer: { status: PAID } } : { is },
  }) as CheckoutEvent;

test.each<[string, CheckoutState, CheckoutEvent]>([
  ['a second tap on "Try Again"', paying, { type: 'tryAgain' }],
  ['a late tap on "Try Again"', validating, { type: 'tryAgain' }],
  ['a gateway’s second success', validating, { type: 'gatewaySucceeded' }],
  ['a gateway’s error after its success', validating, { type: 'gatewayFailed', canBeChecked: true }],
  ['a gateway’s success after the verdict', paid(), { type: 'gatewaySucceeded' }],
  ['a failure after "paid"', paid(), verdict('failed')],
  ['a late "not yet" while the gateway is up again', paying, verdict('pending')],
  ['a second order', paying, { type: 'ordered', order: juspayOrder }],
])('%s changes nothing', (_, state, event) => expect(next(state, event)).toBe(state));

test.each<[string, CheckoutState, CheckoutEvent, CheckoutState]>([
  [
    'is believed where nobody can be asked',
    paying,
    { type: 'gatewayFailed', canBeChecked: false },
    failed('gateway'),
  ],
  ['is checked elsewhere', paying, { type: 'gatewayFailed', canBeChecked: true }, denied],
  ['and wrong', denied, verdict('paid'), paid()],
  ['and right', denied, verdict('pending'), failed('gateway')],
  ['and in doubt until there is an answer', undecided(false), verdict('pending'), failed('gateway')],
  ['and refuted late', failed('gateway'), verdict('paid'), paid()],
])('a gateway’s error %s', (_, state, event, after) => expect(next(state, event)).toEqual(after));

test.each([
  [{ max_retries: 3, retry_interval_in_ms: 2000 }, 4],
  [{ max_retries: 0, retry_interval_in_ms: 2000 }, 1],
  [{ max_retries: 3, retry_interval_in_ms: 0 }, 1],
  [null, 1],
])('with %j a pending order is validated %i times', (retry_config, times) => {
  let state: CheckoutState = { ...validating, order: { ...order, retry_config } };
  let asked = 0;
  for (; state.stage === 'validating' && asked < 10; asked++) state = next(state, verdict('pending'));
  expect([asked, state.stage]).toEqual([times, 'undecided']);
});

test.each<[CheckoutState, boolean]>([
  [{ stage: 'ordering' }, true],
  [paying, true],
  [validating, true],
  [failed('gateway'), false],
  [failed('server'), true],
  [failed('server', juspayOrder), false],
  [undecided(), true],
  [undecided(false), false],
  [undecided(true, juspayOrder), false],
])('the back key in %j is held: %s', (state, isHeld) => expect(holdsBackKey(state)).toBe(isHeld));

const rated = paid({ coins_credited: 120, show_app_rating_modal: true });
const wallet = (params: object) => ({
  at: 'wallet',
  params: { ...params, source: 'redirecting_to_razorpay_screen' },
});
const backInCall = { at: 'call', notice: '120 coins successfully added to your wallet!' };

test.each<[string | null, Outcome, object]>([
  [
    'wallet_screen',
    rated,
    { ...wallet({ orderStatus: OrderStatus.PAID, coinsCredited: 120 }), asksForRating: true },
  ],
  [null, paid(), { ...wallet({ orderStatus: OrderStatus.PAID, coinsCredited: 0 }), asksForRating: false }],
  ['discount_offer_full_screen', rated, { at: 'home', asksForRating: true }],
  ['recharge_coins_timer_cta', rated, backInCall],
  ['recharge_coins_timer_cta', paid(), { at: 'call', notice: 'Payment successful!' }],
  ['recharge_coins_gifts_cta', rated, backInCall],
  ['recharge_during_call_switch', rated, backInCall],
  ['recharge_coins_low_balance_alert', rated, backInCall],
  [
    'recharge_coins_timer_cta',
    { stage: 'noOrder', message: 'Sold out' },
    wallet({ orderStatus: OrderStatus.Failed, orderDisplayMessage: 'Sold out' }),
  ],
  ['low_balance_bottom_sheet', { stage: 'noOrder' }, wallet({ orderStatus: OrderStatus.Failed })],
])('from %s, %j lands', (source, outcome, landing) => expect(landingOf(source, outcome)).toEqual(landing));
