import { PaymentGateway as GatewayCode, type CodeOf } from '@/constants/enums';
import { CashfreeHandler } from './CashfreeHandler';
import { RazorpayHandler } from './RazorpayHandler';
import { throwAppError } from './throwAppError';
import type { PaymentHandler } from './types';

const HANDLERS = { razorpay: RazorpayHandler, cashfree: CashfreeHandler };

/** By the server's codes. Juspay runs without a handler. */
const NAMES: Record<CodeOf<typeof GatewayCode>, keyof typeof HANDLERS | null> = {
  [GatewayCode.RAZORPAY]: 'razorpay',
  [GatewayCode.CASHFREE]: 'cashfree',
  [GatewayCode.JUSPAY]: null,
};

export const getPaymentGateway = (code: number): string | null => NAMES[code as keyof typeof NAMES] ?? null;

export const PaymentGatewayFactory = {
  create(name: string): PaymentHandler {
    const Handler = HANDLERS[name as keyof typeof HANDLERS];
    return Handler ? new Handler() : throwAppError(`Unsupported payment gateway: ${name}`);
  },
};
