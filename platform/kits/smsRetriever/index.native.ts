import { Platform } from 'react-native';
import type { SmsRetriever } from './contract';

// On iOS the package throws as soon as it is loaded.
const kit: typeof import('react-native-otp-verify') | null =
  Platform.OS === 'android' ? require('react-native-otp-verify') : null;

export const smsRetriever: SmsRetriever = {
  appHashes: async () => (await kit?.getHash()) ?? [],
  async start() {
    await kit?.getOtp();
  },
  onMessage(listener) {
    const subscription = kit?.addListener(listener);
    return () => subscription?.remove();
  },
};
