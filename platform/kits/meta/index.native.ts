import { AppEventsLogger, type Params, Settings } from 'react-native-fbsdk-next';
import type { Meta } from './contract';

/** On Android a field that is left out keeps its value. */
const NOBODY: object = { phone: '', firstName: '', gender: '', country: '' };

export const meta: Meta = {
  initialize: () => Settings.initializeSDK(),
  setAdvertiserTrackingEnabled: (enabled) => Settings.setAdvertiserTrackingEnabled(enabled),
  // The bridge leaves out properties without a value.
  logEvent: (name, properties) => AppEventsLogger.logEvent(name, properties as Params),
  logPurchase: (value, currency, properties) => AppEventsLogger.logPurchase(value, currency, properties),
  setUserId: (id) => AppEventsLogger.setUserID(id),
  setUserData: (data) => AppEventsLogger.setUserData(data),
  forgetUser() {
    AppEventsLogger.setUserID(null);
    AppEventsLogger.setUserData(NOBODY);
  },
  getAnonymousId: () => AppEventsLogger.getAnonymousID(),
};
