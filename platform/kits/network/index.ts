import { recorded } from '../recorded';
import type { Network } from './contract';

const isOnline = () => globalThis.navigator?.onLine ?? true;

export const network = recorded<Network>('network', {
  state: async () => ({
    isConnected: isOnline(),
    type: isOnline() ? 'unknown' : 'none',
    ipAddress: null,
    carrier: null,
    cellularGeneration: null,
  }),

  onConnection(listener) {
    const listening = new AbortController();
    const { signal } = listening;
    const report = () => signal.aborted || listener(isOnline());
    void Promise.resolve().then(report);
    globalThis.addEventListener?.('online', report, { signal });
    globalThis.addEventListener?.('offline', report, { signal });
    return () => listening.abort();
  },
});
