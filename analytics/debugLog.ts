import type * as DebugLog from './dev/debugLog';

/** The developer overlay's record of what was sent. Production builds have none. */
export const debugLog: typeof DebugLog | undefined =
  process.env.EXPO_PUBLIC_ENVIRONMENT === 'development' ? require('./dev/debugLog') : undefined;
