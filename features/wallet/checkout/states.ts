// The checkout's rules. ../README.md has their picture; createCheckout.ts does what each stage asks for.
import { PaymentGateway } from '@/constants/enums';
import type { PaymentOrder, PaymentValidationResult } from './models';

export type Verdict =
  | { is: 'paid'; answer: PaymentValidationResult }
  | { is: 'failed'; answer?: PaymentValidationResult }
  /** As far as the server knows, nobody has paid yet. */
  | { is: 'pending' }
  /** No answer, or none that says anything about the payment. */
  | { is: 'unknown' };

/** The ends at which the checkout leaves by itself. */
export type Outcome =
  { stage: 'paid'; answer: PaymentValidationResult } | { stage: 'noOrder'; message?: string };

export type CheckoutState =
  | { stage: 'ordering' }
  | { stage: 'paying'; order: PaymentOrder }
  /** `isReported`: the gateway says that it has the money. Otherwise it says that it hasn't, and isn't believed. */
  | { stage: 'validating'; order: PaymentOrder; isReported: boolean; retry: number }
  | { stage: 'undecided'; order: PaymentOrder; isReported: boolean }
  | { stage: 'failed'; order: PaymentOrder; by: 'gateway' | 'server' }
  | Outcome;

export type CheckoutEvent =
  | { type: 'ordered'; order: PaymentOrder }
  | { type: 'orderFailed'; message?: string }
  | { type: 'gatewaySucceeded' }
  /** `canBeChecked`: the server can tell whether that is so. */
  | { type: 'gatewayFailed'; canBeChecked: boolean }
  | { type: 'validated'; verdict: Verdict }
  | { type: 'tryAgain' };

/** An event that doesn't belong to the stage, such as a second tap or a gateway's second word, changes nothing. */
export function next(state: CheckoutState, event: CheckoutEvent): CheckoutState {
  switch (state.stage) {
    case 'ordering':
      if (event.type === 'ordered') return { stage: 'paying', order: event.order };
      return event.type === 'orderFailed' ? { stage: 'noOrder', message: event.message } : state;
    case 'paying': {
      const { order } = state;
      if (event.type === 'gatewayFailed' && !event.canBeChecked)
        return { stage: 'failed', order, by: 'gateway' };
      if (event.type === 'gatewayFailed' || event.type === 'gatewaySucceeded')
        return { stage: 'validating', order, isReported: event.type === 'gatewaySucceeded', retry: 0 };
      return ifPaid(state, event);
    }
    case 'failed':
      return event.type === 'tryAgain' ? { stage: 'paying', order: state.order } : ifPaid(state, event);
    case 'validating':
    case 'undecided':
      return event.type === 'validated' ? afterVerdict(state, event.verdict) : state;
    case 'paid':
    case 'noOrder':
      return state;
  }
}

/** The server may learn of the money at any time. */
const ifPaid = (state: CheckoutState, event: CheckoutEvent): CheckoutState =>
  event.type === 'validated' && event.verdict.is === 'paid'
    ? { stage: 'paid', answer: event.verdict.answer }
    : state;

export type Validating = Extract<CheckoutState, { stage: 'validating' }>;
type Undecided = Extract<CheckoutState, { stage: 'undecided' }>;

function afterVerdict(state: Validating | Undecided, verdict: Verdict): CheckoutState {
  const { order, isReported } = state;
  if (verdict.is === 'paid') return { stage: 'paid', answer: verdict.answer };
  if (verdict.is === 'failed' || (verdict.is === 'pending' && !isReported))
    return { stage: 'failed', order, by: isReported ? 'server' : 'gateway' };
  if (state.stage === 'undecided') return state;
  const retries = order.retry_config?.retry_interval_in_ms ? (order.retry_config.max_retries ?? 0) : 0;
  return state.retry < retries
    ? { ...state, retry: state.retry + 1 }
    : { stage: 'undecided', order, isReported };
}

/** Once Razorpay or Cashfree has reported a payment, only the screen's own buttons lead away. */
export function holdsBackKey(state: CheckoutState): boolean {
  if (state.stage !== 'failed' && state.stage !== 'undecided') return true;
  const hasReportedPayment = state.stage === 'undecided' ? state.isReported : state.by === 'server';
  return hasReportedPayment && state.order.payment_gateway !== PaymentGateway.JUSPAY;
}
