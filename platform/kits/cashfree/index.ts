import { gatewayPage } from '../gatewayPage';
import { recorded } from '../recorded';
import type { Cashfree, CashfreeCallbacks } from './contract';

let current: CashfreeCallbacks | undefined;

export const cashfree = recorded<Cashfree>('cashfree', {
  setCallbacks(callbacks) {
    current = callbacks;
  },
  startWebCheckout({ orderId }) {
    void gatewayPage.show('Cashfree', orderId).then((end) => {
      if ('receipt' in end) current?.onVerify(orderId);
      else current?.onError({ status: 'FAILED', message: end.outcome });
    });
  },
});
