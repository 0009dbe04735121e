import { gatewayPage } from '../gatewayPage';
import { recorded } from '../recorded';
import type { Juspay, JuspayEvent } from './contract';

const STATUSES = {
  paid: 'charged',
  pending_vbv: 'pending_vbv',
  dismissed: 'backpressed',
  failed: 'authorization_failed',
};

const listeners = new Set<(event: JuspayEvent) => void>();

export const juspay = recorded<Juspay>('juspay', {
  initialise: async () => ({ isReady: true }),
  process({ payload }) {
    void gatewayPage.show('Juspay', String(payload.orderId)).then(({ outcome }) => {
      const result = { event: 'process_result', payload: { status: STATUSES[outcome] } };
      for (const listener of new Set(listeners)) listener(result);
    });
  },
  onEvent(listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  handleBackPress: () => gatewayPage.dismiss('Juspay'),
  terminate: () => void gatewayPage.dismiss('Juspay'),
});
