import { attempt } from '@/core/errors';
import { appsFlyer } from '@/platform/kits/appsFlyer';

export function setAppsFlyerUser(customerUserId: string) {
  void attempt('Error setting the AppsFlyer user', () => appsFlyer.setCustomerUserId(customerUserId));
}

/** For the logout. It stays on: a later login only sets the user's id. */
export function anonymizeAppsFlyerUser() {
  void attempt('Error anonymising the AppsFlyer user', () => appsFlyer.anonymizeUser(true));
}
