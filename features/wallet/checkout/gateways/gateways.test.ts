import { PaymentGateway } from '@/constants/enums';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import { recorder } from '@/platform/dev/recorder';
import type { CashfreeCallbacks } from '@/platform/kits/cashfree/contract';
import type { JuspayEvent } from '@/platform/kits/juspay/contract';
import { prefetchJuspaySDK } from '../../prefetchJuspaySDK';
import type { PaymentOrder } from '../models';
import { HyperSdkManager } from './HyperSdkManager';
import { makePayment } from './makePayment';

const { CASHFREE, RAZORPAY, JUSPAY } = PaymentGateway;
const base = { generated_order_id: 'o1', amount: 99, currency: 'INR' };
const cashfree = { ...base, payment_gateway: CASHFREE, metadata: { payment_session_id: 's1' } };
const razorpay = { ...base, payment_gateway: RAZORPAY, metadata: { razorpay: { api_key_id: 'key' } } };
const juspay = (payload: Record<string, unknown> = { orderId: 'o1' }) => ({
  ...base,
  payment_gateway: JUSPAY,
  juspay_payload: { sdk_payload: { payload } },
});

const cleanups: (() => void)[] = [];
let juspaySays: (event: JuspayEvent) => void;

function pay(order: PaymentOrder) {
  const { result, cleanup } = makePayment(order);
  const payment: { cleanup: () => void; end?: object } = { cleanup };
  result.then(
    (success) => (payment.end = { success }),
    (error) => (payment.end = { error }),
  );
  cleanups.push(cleanup);
  return payment;
}

const letTimePass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);
const count = (name: string) => recorder.callsTo(name).length;
const fails = () => {
  throw new Error('The kit failed');
};

beforeEach(() => {
  jest.useFakeTimers();
  for (const level of ['debug', 'warn', 'error'] as const) jest.spyOn(console, level).mockImplementation();
  recorder.answer('device.os', () => 'ios');
  for (const opening of ['razorpay.open', 'cashfree.startWebCheckout', 'juspay.process']) {
    recorder.answer(opening, () => new Promise(() => {}));
  }
  recorder.answer('juspay.initialise', async () => ({ isReady: false }));
  recorder.answer('juspay.onEvent', (listener) => {
    juspaySays = listener;
    return () => {};
  });
});

afterEach(async () => {
  for (const cleanup of cleanups.splice(0)) cleanup();
  HyperSdkManager.terminate();
  await letTimePass();
  jest.restoreAllMocks();
});

test.each([
  ['razorpay.open', 500, razorpay],
  ['cashfree.startWebCheckout', 1000, cashfree],
])('%s waits %i ms, and a cleanup meanwhile cancels it', async (opening, delay, order) => {
  pay(order).cleanup();
  pay(order);
  await letTimePass(delay - 1);
  expect(count(opening)).toBe(0);
  await letTimePass(1);
  expect(count(opening)).toBe(1);
});

test('Cashfree’s page may outlast its checkout, and still tells of its payment, and of no other', async () => {
  let callbacks!: CashfreeCallbacks;
  recorder.answer('cashfree.setCallbacks', (given) => void (callbacks = given));
  const payment = pay(cashfree);
  await letTimePass(1000);
  payment.cleanup();
  callbacks.onError({}, 'o0');
  callbacks.onVerify('o0');
  await letTimePass();
  expect(payment).not.toHaveProperty('end');
  callbacks.onVerify('o1');
  await letTimePass();
  expect(payment.end).toHaveProperty('success');
});

test.each<[string, PaymentOrder, string?]>([
  ['an unknown gateway', { ...base, payment_gateway: 9 }],
  ['Razorpay without a key', { ...razorpay, metadata: null }],
  ['Cashfree without a session', { ...cashfree, metadata: {} }],
  ['Juspay without a payload', { ...juspay(), juspay_payload: { sdk_payload: {} } }],
  ['Juspay without an amount', { ...juspay(), amount: 0 }],
  ['a Razorpay that throws', razorpay, 'razorpay.open'],
  ['a Cashfree that throws', cashfree, 'cashfree.startWebCheckout'],
  ['a Juspay that can’t start', juspay(), 'juspay.initialise'],
  ['a Juspay that can’t open', juspay(), 'juspay.process'],
])('%s is a gateway error', async (...[, order, broken]) => {
  recorder.answer('juspay.initialise', async () => ({ isReady: true }));
  if (broken) recorder.answer(broken, fails);
  const payment = pay(order);
  await letTimePass(1000);
  expect(payment.end).toHaveProperty('error');
});

describe('Juspay', () => {
  const ready = { event: 'initiate_result' };
  const result = (status?: string) => ({ event: 'process_result', payload: status ? { status } : null });

  test.each([
    ...['charged', 'authorizing', 'pending_vbv'].map((status) => [
      result(status),
      { success: result(status) },
    ]),
    [result('backpressed'), { error: { status: 'backpressed', event: 'process_result' } }],
    [result(), { error: { status: 'failed', event: 'process_result' } }],
    [{ event: 'dismiss' }, { error: { status: 'failed', event: 'dismiss' } }],
    [{ event: 'error' }, { error: { event: 'error' } }],
    [{ event: 'hide_loader' }, undefined],
  ] as [JuspayEvent, object | undefined][])('%j ends in %j', async (event, end) => {
    const payment = pay(juspay());
    juspaySays(ready);
    await letTimePass();
    juspaySays(event);
    await letTimePass();
    expect(payment.end).toEqual(end);
  });

  test('the page waits for the start that the prefetch began, and opens only for a payment that still runs', async () => {
    void prefetchJuspaySDK();
    pay(juspay({ orderId: 'given up' })).cleanup();
    pay(juspay());
    await letTimePass(5000);
    expect(count('juspay.process')).toBe(0);

    juspaySays(ready);
    await letTimePass();
    expect(count('juspay.initialise')).toBe(1);
    expect(recorder.callsTo('juspay.process')).toEqual([
      [{ service: 'in.juspay.hyperpay', requestId: '', payload: { orderId: 'o1' } }],
    ]);
  });

  test('an order for another merchant starts the kit anew', async () => {
    void prefetchJuspaySDK();
    juspaySays(ready);
    pay(juspay({ merchantId: 'other', environment: 'production' }));
    await letTimePass();
    expect([count('juspay.terminate'), count('juspay.process')]).toEqual([1, 0]);
    expect(recorder.callsTo('juspay.initialise')).toMatchObject([
      [{}, { payload: { clientId: 'duvizov', merchantId: 'duvizov', environment: 'sandbox' } }],
      [{}, { payload: { clientId: 'duvizov', merchantId: 'other', environment: 'production' } }],
    ]);
  });

  test.each([
    ['says nothing', () => letTimePass(15_000)],
    ['refuses', async () => juspaySays({ ...ready, error: true })],
  ])('a start that %s fails the payment, and the next one starts anew', async (_, goWrong) => {
    const emit = jest.spyOn(AppEventEmitter, 'emit');
    const payment = pay(juspay());
    await goWrong();
    await letTimePass();
    expect(payment.end).toEqual({ error: { status: 'failed', event: 'init_error' } });
    expect(emit).not.toHaveBeenCalled();

    pay(juspay());
    expect(count('juspay.initialise')).toBe(2);
  });

  test('terminating spares a running payment, and tells of a run’s end once', async () => {
    const emit = jest.spyOn(AppEventEmitter, 'emit');
    const payment = pay(juspay());
    HyperSdkManager.terminate();
    expect(count('juspay.terminate')).toBe(0);

    payment.cleanup();
    HyperSdkManager.terminate();
    HyperSdkManager.terminate();
    expect(count('juspay.terminate')).toBe(1);
    expect(emit.mock.calls).toEqual([['juspay_terminated']]);
  });
});
