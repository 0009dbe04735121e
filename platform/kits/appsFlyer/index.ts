import { listens, recorded } from '../recorded';
import type { AppsFlyer } from './contract';

export const appsFlyer = recorded<AppsFlyer>('appsFlyer', {
  isPresent: () => false,
  start: async () => {},
  onConversionData: listens,
  onDeepLink: listens,
  logEvent: async () => {},
  getDeviceId: async () => null,
  setCustomerUserId() {},
  anonymizeUser() {},
});
