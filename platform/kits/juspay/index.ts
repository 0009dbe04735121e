import { gatewayPage } from '../gatewayPage';
import { createListeners } from '../listeners';
import { recorded } from '../recorded';
import type { Juspay, JuspayEvent } from './contract';

const STATUSES = {
  paid: 'charged',
  pending_vbv: 'pending_vbv',
  dismissed: 'backpressed',
  failed: 'authorization_failed',
};

const { listen, emit } = createListeners<JuspayEvent>();

export const juspay = recorded<Juspay>('juspay', {
  initialise: async () => ({ isReady: true }),
  process({ payload }) {
    void gatewayPage.show('Juspay', String(payload.orderId)).then(({ outcome }) => {
      emit({ event: 'process_result', payload: { status: STATUSES[outcome] } });
    });
  },
  onEvent: listen,
  handleBackPress: () => gatewayPage.dismiss('Juspay'),
  terminate: () => void gatewayPage.dismiss('Juspay'),
});
