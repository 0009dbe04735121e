import { PaymentGateway as GatewayCode } from '@/constants/enums';
import { CashfreeHandler } from './CashfreeHandler';
import { RazorpayHandler } from './RazorpayHandler';
import { throwAppError } from './throwAppError';
import type { PaymentHandler } from './types';

/** The names. The server speaks in the codes of constants/enums.ts. */
const PaymentGateway = { RAZORPAY: 'razorpay', CASHFREE: 'cashfree', JUSPAY: 'juspay' } as const;

/** Of the gateways that have a handler; Juspay runs without one. */
export function getPaymentGateway(code: number): string | null {
  if (code === GatewayCode.CASHFREE) return PaymentGateway.CASHFREE;
  return code === GatewayCode.RAZORPAY ? PaymentGateway.RAZORPAY : null;
}

export const PaymentGatewayFactory = {
  create(name: string): PaymentHandler {
    if (name === PaymentGateway.RAZORPAY) return new RazorpayHandler();
    if (name === PaymentGateway.CASHFREE) return new CashfreeHandler();
    return throwAppError(`Unsupported payment gateway: ${name}`);
  },
};
