import { CFEnvironment, CFSession } from 'cashfree-pg-api-contract';
import { CFPaymentGatewayService } from 'react-native-cashfree-pg-sdk';
import type { Cashfree } from './contract';

export const cashfree: Cashfree = {
  // Each `setCallback` adds listeners, and `removeCallback` removes only the last pair, whoever set it.
  setCallbacks(callbacks) {
    CFPaymentGatewayService.removeCallback();
    CFPaymentGatewayService.setCallback(callbacks);
  },
  startWebCheckout({ paymentSessionId, orderId, environment }) {
    CFPaymentGatewayService.doWebPayment(
      new CFSession(paymentSessionId, orderId, CFEnvironment[environment]),
    );
  },
};
