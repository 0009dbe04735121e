import { listens, recorded } from '../recorded';
import type { MoEngage } from './contract';

export const moEngage = recorded<MoEngage>('moEngage', {
  initialize() {},
  trackEvent() {},
  setUniqueId() {},
  setContactNumber() {},
  setUserName() {},
  setUserAttribute() {},
  logout() {},
  onPushToken: listens,
  onPushClick: listens,
  passPushToken() {},
  passPush() {},
  reportPushPermission() {},
  setUpNotificationChannels() {},
  registerForPush() {},
});
