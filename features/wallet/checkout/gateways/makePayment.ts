import { PaymentGateway } from '@/constants/enums';
import { globalValues } from '@/core/state/globalValues';
import type { GatewayResult, PaymentOrder } from '../models';
import { initiateJuspayPayment } from './initiateJuspayPayment';
import { getPaymentGateway, PaymentGatewayFactory } from './PaymentGatewayFactory';

/** Runs the order's gateway once. Only its first answer counts; `result` also rejects if the gateway can't open. */
export function makePayment(order: PaymentOrder): { result: Promise<GatewayResult>; cleanup: () => void } {
  let cleanup: (() => void) | undefined;

  const result = new Promise<GatewayResult>((onSuccess, onError) => {
    const code = order.payment_gateway;
    if (code === PaymentGateway.JUSPAY) {
      cleanup = initiateJuspayPayment({ orderData: order, onSuccess, onError });
      return;
    }
    const handler = PaymentGatewayFactory.create(getPaymentGateway(code) ?? String(code));
    cleanup = () => handler.cleanup();
    const { user } = globalValues.getState();
    const payer = { userName: String(user?.name ?? ''), userContact: String(user?.mobile_no ?? '') };
    handler.pay({ ...order, ...payer }, onSuccess, onError);
  });

  return { result, cleanup: () => cleanup?.() };
}
