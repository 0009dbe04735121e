import { recorded } from '../recorded';
import type { FirebaseAnalytics } from './contract';

export const firebaseAnalytics = recorded<FirebaseAnalytics>('firebaseAnalytics', {
  logEvent: async () => {},
  logPurchase: async () => {},
  setUserId: async () => {},
  setUserProperties: async () => {},
  forgetUser: async () => {},
  setConsent: async () => {},
});
