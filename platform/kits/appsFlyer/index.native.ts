import { NativeModules } from 'react-native';
import type AppsFlyerSdk from 'react-native-appsflyer';
import type { AppsFlyer } from './contract';

// Loaded only where its native part exists: without it, the package throws while it loads.
const sdk: typeof AppsFlyerSdk | null = NativeModules.RNAppsFlyer
  ? require('react-native-appsflyer').default
  : null;

export const appsFlyer: AppsFlyer = {
  isPresent: () => sdk !== null,
  start: async (options) =>
    sdk?.initSdk({ ...options, onInstallConversionDataListener: true, onDeepLinkListener: true }),
  onConversionData: (listener) =>
    sdk?.onInstallConversionData((delivery) => {
      // Android reports a failed look-up to this listener too, with the reason as `data`.
      if (typeof delivery.data !== 'string') listener(delivery);
    }) ?? (() => {}),
  onDeepLink: (listener) => sdk?.onDeepLink(listener) ?? (() => {}),
  logEvent: async (name, values) => sdk?.logEvent(name, values),
  getDeviceId: () =>
    new Promise((resolve) => {
      if (sdk) sdk.getAppsFlyerUID((error, id) => resolve(error ? null : id));
      else resolve(null);
    }),
  setCustomerUserId: (id) => sdk?.setCustomerUserId(id),
  anonymizeUser: (anonymize) => sdk?.anonymizeUser(anonymize),
};
