import { PaymentGateway } from '@/constants/enums';
import { getEnvVars } from '@/core/env';
import { cashfree } from '@/platform/kits/cashfree';
import type { CashfreeSession } from '@/platform/kits/cashfree/contract';
import { throwAppError } from './throwAppError';
import type { HandlerInput, OnError, OnSuccess, PaymentHandler } from './types';

const DELAY_MS = 1000;

function getCashfreeConfig({ metadata, generated_order_id: orderId }: HandlerInput): CashfreeSession {
  const paymentSessionId = metadata?.payment_session_id;
  if (!paymentSessionId || !orderId) throwAppError('The order lacks Cashfree’s data', { order_id: orderId });
  return { paymentSessionId, orderId, environment: getEnvVars().CASHFREE_ENVIRONMENT };
}

export class CashfreeHandler implements PaymentHandler {
  private opening?: ReturnType<typeof setTimeout>;

  pay(input: HandlerInput, onSuccess: OnSuccess, onError: OnError) {
    const session = getCashfreeConfig(input);
    // An earlier payment's page may still report. That order is asked about by unfinishedPayments.ts.
    const isOther = (orderId: string | undefined) => orderId && orderId !== session.orderId;
    cashfree.setCallbacks({
      onVerify: (order_id) =>
        isOther(order_id) || onSuccess({ payment_gateway: PaymentGateway.CASHFREE, order_id }),
      onError: (error, orderId) => isOther(orderId) || onError(error),
    });
    this.opening = setTimeout(() => {
      try {
        cashfree.startWebCheckout(session);
      } catch (error) {
        onError(error);
      }
    }, DELAY_MS);
  }

  /** Its callbacks stay until the next payment sets its own: a page that is still open may yet report a payment. */
  cleanup() {
    clearTimeout(this.opening);
  }
}
