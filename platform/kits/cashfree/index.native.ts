import { CFEnvironment, CFSession } from 'cashfree-pg-api-contract';
import { CFPaymentGatewayService } from 'react-native-cashfree-pg-sdk';
import type { Cashfree, CashfreeCallbacks } from './contract';

let current: CashfreeCallbacks | undefined;

export const cashfree: Cashfree = {
  // Each `setCallback` adds listeners, and `removeCallback` removes only the last pair, whoever set it.
  setCallbacks(callbacks) {
    CFPaymentGatewayService.removeCallback();
    CFPaymentGatewayService.setCallback(callbacks);
    current = callbacks;
    return () => {
      if (current === callbacks) CFPaymentGatewayService.removeCallback();
    };
  },
  startWebCheckout({ paymentSessionId, orderId, environment }) {
    CFPaymentGatewayService.doWebPayment(
      new CFSession(paymentSessionId, orderId, CFEnvironment[environment]),
    );
  },
};
