import type { AxiosError } from 'axios';
import { createStore } from 'zustand';
import { EventEmitterEvents } from '@/constants/appEvents';
import { Strings } from '@/constants/strings';
import { AppEventEmitter } from '@/core/AppEventEmitter';
import { recordError, serverMessageOf } from '@/core/errors';
import { settle } from '@/core/settle';
import { watchPerson } from '@/core/state/person';
import { wait, wordsOf } from '@/core/utils/values';
import type { CheckoutParams } from '../routes';
import { getWalletData } from '../useGetWalletData';
import { watchWallet } from '../watchWallet';
import { announcePurchase, refreshStartupConfiguration } from './afterPurchase';
import { HyperSdkManager } from './gateways/HyperSdkManager';
import { makePayment } from './gateways/makePayment';
import { APP_ERROR } from './gateways/throwAppError';
import type { PaymentOrder } from './models';
import { logPaymentFailed } from './purchaseEvents';
import { formatPaymentData, generateOrder, validatePayment, type OrderRefusal } from './requests';
import { next, type CheckoutEvent, type CheckoutState, type Outcome, type Validating } from './states';

/**
 * One purchase, with one order. It outlives its screen: after `leave` no gateway opens and `land` is not called, but a
 * validation goes on to its end, and the coins arrive. Only a logout stops it.
 */
export function createCheckout({ selectedPackage, source, bookingData, label }: CheckoutParams) {
  const store = createStore<CheckoutState>(() => ({ stage: 'ordering' }));
  const isSamePerson = watchPerson();
  const storeWallet = watchWallet();
  let hasStarted = false;
  let land: ((outcome: Outcome) => void) | undefined;
  let closeGateway: (() => void) | undefined;

  function send(event: CheckoutEvent) {
    const state = next(store.getState(), event);
    if (state === store.getState() || !isSamePerson()) return;
    closeGateway?.();
    store.setState(state, true);

    if (state.stage === 'paying' && land) pay(state.order);
    if (state.stage === 'validating') void onSuccessPayment(state);
    if (state.stage === 'noOrder' || state.stage === 'broken') land?.(state);
    // The server may have credited the coins all the same.
    if (state.stage === 'undecided' || state.stage === 'failed' || state.stage === 'broken')
      void getWalletData();
    if (state.stage === 'paid') {
      storeWallet(state.answer);
      announcePurchase(state.answer, label);
      land?.(state);
      refreshStartupConfiguration();
    }
  }

  const handlePayment = () =>
    settle(generateOrder(selectedPackage, source), {
      done: ({ order, refusal }) => (order ? send({ type: 'ordered', order }) : endWithoutOrder(refusal)),
      refused: (error) => endWithoutOrder((error as AxiosError<OrderRefusal>).response?.data),
      // No gateway has opened, so nobody can have paid.
      unknown: (error) =>
        send({ type: 'orderFailed', message: serverMessageOf(error) ?? Strings.ORDER_UNANSWERED }),
    });

  function endWithoutOrder(refusal: OrderRefusal) {
    if (refusal?.refresh_offers === true) AppEventEmitter.emit(EventEmitterEvents.REFRESH_OFFERS);
    send({ type: 'orderFailed', message: wordsOf(refusal?.message) });
  }

  function pay(paymentOrder: PaymentOrder) {
    const payment = makePayment(paymentOrder);
    closeGateway = payment.cleanup;
    payment.result.then((result) => send({ type: 'gatewaySucceeded', result }), onErrorPayment);
  }

  function onErrorPayment(error: unknown) {
    // A closed sheet is a plain record, and no fault. Our own errors have reported themselves.
    if (error instanceof Error && error.name !== APP_ERROR) recordError(error, 'The payment gateway failed');
    send({ type: 'gatewayFailed' });
  }

  /** The gateway says paid; only the server knows. Runs again for each further attempt. */
  async function onSuccessPayment({ order: paymentOrder, result, attempt }: Validating) {
    if (attempt > 0) await wait(paymentOrder.retry_config?.retry_interval_in_ms);
    if (!isSamePerson()) return;
    let paymentData;
    try {
      paymentData = formatPaymentData(paymentOrder, result, bookingData?.id);
    } catch (error) {
      recordError(error, 'The gateway’s result can’t be read');
      return send({ type: 'validationBroke' });
    }
    const verdict = await validatePayment(paymentData, selectedPackage);
    if (verdict.is === 'failed' && isSamePerson()) logPaymentFailed(verdict.answer, label);
    send({ type: 'validated', verdict });
    if (store.getState().stage !== 'undecided' || verdict.is !== 'pending' || !verdict.isUnheard) return;
    // Nobody waits for it any more, but the coins come as soon as the server can be reached.
    const untilAnswered = { untilAnswered: true };
    send({ type: 'validated', verdict: await validatePayment(paymentData, selectedPackage, untilAnswered) });
  }

  return {
    store,
    /** Orders only once, however often it is called. */
    start(onOutcome: (outcome: Outcome) => void) {
      land = onOutcome;
      if (!hasStarted) void handlePayment();
      hasStarted = true;
    },
    retryPayment: () => send({ type: 'tryAgain' }),
    leave() {
      land = undefined;
      closeGateway?.();
      HyperSdkManager.terminate();
    },
  };
}
