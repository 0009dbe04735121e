// The checkout's rules. ../README.md has their picture; createCheckout.ts does what each stage asks for.
import { PaymentGateway } from '@/constants/enums';
import type { GatewayResult, PaymentOrder, PaymentValidationResult } from './models';

export type Verdict =
  | { is: 'paid'; answer: PaymentValidationResult }
  | { is: 'failed'; answer?: PaymentValidationResult }
  /** Without any answer, the server may not even know that the gateway has been paid. */
  | { is: 'pending'; isUnheard?: boolean };

/** The ends at which the checkout leaves by itself. */
export type Outcome =
  | { stage: 'paid'; answer: PaymentValidationResult }
  | { stage: 'noOrder'; message?: string }
  | { stage: 'broken' };

export type CheckoutState =
  | { stage: 'ordering' }
  | { stage: 'paying'; order: PaymentOrder }
  | { stage: 'validating'; order: PaymentOrder; result: GatewayResult; attempt: number }
  | { stage: 'failed'; order: PaymentOrder; by: 'gateway' | 'server' }
  | { stage: 'undecided'; order: PaymentOrder }
  | Outcome;

export type CheckoutEvent =
  | { type: 'ordered'; order: PaymentOrder }
  | { type: 'orderFailed'; message?: string }
  | { type: 'gatewaySucceeded'; result: GatewayResult }
  | { type: 'gatewayFailed' }
  | { type: 'validated'; verdict: Verdict }
  | { type: 'validationBroke' }
  | { type: 'tryAgain' };

/** An event that doesn't belong to the stage, such as a second tap or a gateway's second word, changes nothing. */
export function next(state: CheckoutState, event: CheckoutEvent): CheckoutState {
  switch (state.stage) {
    case 'ordering':
      if (event.type === 'ordered') return { stage: 'paying', order: event.order };
      return event.type === 'orderFailed' ? { stage: 'noOrder', message: event.message } : state;
    case 'paying':
      if (event.type === 'gatewayFailed') return { stage: 'failed', order: state.order, by: 'gateway' };
      if (event.type !== 'gatewaySucceeded') return state;
      return { stage: 'validating', order: state.order, result: event.result, attempt: 0 };
    case 'validating':
      if (event.type === 'validationBroke') return { stage: 'broken' };
      return event.type === 'validated' ? afterVerdict(state, event.verdict) : state;
    case 'failed':
      return event.type === 'tryAgain' ? { stage: 'paying', order: state.order } : state;
    case 'undecided':
      return event.type === 'validated' && event.verdict.is === 'paid'
        ? { stage: 'paid', answer: event.verdict.answer }
        : state;
    case 'paid':
    case 'noOrder':
    case 'broken':
      return state;
  }
}

export type Validating = Extract<CheckoutState, { stage: 'validating' }>;

function afterVerdict(state: Validating, verdict: Verdict): CheckoutState {
  const { order, attempt } = state;
  if (verdict.is === 'paid') return { stage: 'paid', answer: verdict.answer };
  if (verdict.is === 'failed') return { stage: 'failed', order, by: 'server' };
  const retries = order.retry_config?.retry_interval_in_ms ? (order.retry_config.max_retries ?? 0) : 0;
  return attempt < retries ? { ...state, attempt: attempt + 1 } : { stage: 'undecided', order };
}

/** Once Razorpay or Cashfree has reported a payment, only the screen's own buttons lead away. */
export function holdsBackKey(state: CheckoutState): boolean {
  if (state.stage !== 'failed' && state.stage !== 'undecided') return true;
  const hasReportedPayment = state.stage === 'undecided' || state.by === 'server';
  return hasReportedPayment && state.order.payment_gateway !== PaymentGateway.JUSPAY;
}
