import {
  getAnalytics,
  logEvent,
  logPurchase,
  setConsent,
  setUserId,
  setUserProperties,
  setUserProperty,
} from '@react-native-firebase/analytics';
import type { FirebaseAnalytics } from './contract';

export const firebaseAnalytics: FirebaseAnalytics = {
  logEvent: (name, properties) => Promise.resolve(logEvent(getAnalytics(), name, properties)),
  logPurchase: (purchase) => logPurchase(getAnalytics(), purchase),
  setUserId: (id) => setUserId(getAnalytics(), id),
  setUserProperties: (properties) => setUserProperties(getAnalytics(), properties),
  async forgetUser(propertyNames) {
    await setUserId(getAnalytics(), null);
    // One by one: within a record, the kit's iOS side takes null for a value.
    for (const name of propertyNames) await setUserProperty(getAnalytics(), name, null);
  },
  setConsent: (consent) => setConsent(getAnalytics(), consent),
};
