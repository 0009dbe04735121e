import { getEnvVars } from '@/core/env';
import { meta } from '@/platform/kits/meta';
import { moEngage } from '@/platform/kits/moEngage';

export const initAnalytics = () => moEngage.initialize(getEnvVars().MOENGAGE_APP_ID);

export const initializeFbTracking = () => meta.initialize();
