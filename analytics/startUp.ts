import { getEnvVars } from '@/core/env';
import { attempt } from '@/core/errors';
import { meta } from '@/platform/kits/meta';
import { moEngage } from '@/platform/kits/moEngage';

/** Never fails: the app runs on without a service that doesn't start. */
export async function initializeAppAnalytics() {
  await Promise.all([initMoengageAnalytics(), initializeFbTracking()]);
}

const initMoengageAnalytics = () => attempt('Error initialising MoEngage', initAnalytics);

export const initializeFbTracking = () => attempt('Error initialising the Meta SDK', () => meta.initialize());

export function initAnalytics() {
  moEngage.initialize(getEnvVars().MOENGAGE_APP_ID);
}
