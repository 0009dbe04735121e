import { listens, recorded } from '../recorded';
import type { RemoteConfig } from './contract';

let defaults: Record<string, string> = {};

/** Nobody switches anything here, and a developer should see what can be switched on. */
const switchedOn = { block_feature_host_enabled: 'true', block_feature_user_enabled: 'true' };

export const remoteConfig = recorded<RemoteConfig>('remoteConfig', {
  setDefaults: async (given) => void (defaults = given),
  fetchAll: async () => ({ ...defaults, ...switchedOn }),
  onUpdate: listens,
});
