import {
  getAnalytics,
  logEvent,
  logPurchase,
  setConsent,
  setUserId,
  setUserProperties,
} from '@react-native-firebase/analytics';
import type { FirebaseAnalytics } from './contract';

export const firebaseAnalytics: FirebaseAnalytics = {
  logEvent: (name, properties) => Promise.resolve(logEvent(getAnalytics(), name, properties)),
  logPurchase: (purchase) => logPurchase(getAnalytics(), purchase),
  setUserId: (id) => setUserId(getAnalytics(), id),
  setUserProperties: (properties) => setUserProperties(getAnalytics(), properties),
  setConsent: (consent) => setConsent(getAnalytics(), consent),
};
