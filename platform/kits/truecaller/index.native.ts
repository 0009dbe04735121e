import { requireOptionalNativeModule } from 'expo';
import type { Truecaller } from './contract';

interface TruecallerModule extends Omit<Truecaller, 'onOutcome'> {
  addListener(event: 'outcome', listener: Parameters<Truecaller['onOutcome']>[0]): { remove(): void };
}

// This repository holds no native binding of Truecaller's SDK. A build that links an Expo module of this name and
// shape gets the one-tap sign-in; any other reports it as not usable, and people sign in with a code.
const sdk = requireOptionalNativeModule<TruecallerModule>('Truecaller');

export const truecaller: Truecaller = {
  initialize: async (settings) => (await sdk?.initialize(settings)) ?? null,
  isUsable: async () => (await sdk?.isUsable()) ?? false,
  requestAuthorizationCode: async () => sdk?.requestAuthorizationCode(),
  onOutcome(listener) {
    const subscription = sdk?.addListener('outcome', listener);
    return () => subscription?.remove();
  },
};
