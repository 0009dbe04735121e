import NetInfo from '@react-native-community/netinfo';
import type { Network } from './contract';

export const network: Network = {
  async state() {
    const { isConnected, type, details } = await NetInfo.fetch();
    return {
      isConnected: isConnected === true,
      type,
      ipAddress: details && 'ipAddress' in details ? (details.ipAddress as string | null) : null,
      carrier: details && 'carrier' in details ? (details.carrier as string | null) : null,
      cellularGeneration:
        details && 'cellularGeneration' in details ? (details.cellularGeneration as string | null) : null,
    };
  },

  onConnection(listener) {
    let last: string | undefined;
    // NetInfo also reports every change of signal strength.
    return NetInfo.addEventListener(({ isConnected, type }) => {
      const now = isConnected ? type : 'none';
      if (isConnected === null || now === last) return;
      if (isConnected && last !== undefined && last !== 'none') listener(false);
      last = now;
      listener(isConnected);
    });
  },
};
