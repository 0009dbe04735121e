import { recorded } from '../recorded';
import type { Meta } from './contract';

export const meta = recorded<Meta>('meta', {
  initialize() {},
  setAdvertiserTrackingEnabled: async () => {},
  logEvent() {},
  logPurchase() {},
  setUserId() {},
  setUserData() {},
  forgetUser() {},
  getAnonymousId: async () => null,
});
