import { listens, recorded } from '../recorded';
import type { RemoteConfig } from './contract';

let defaults: Record<string, string> = {};

export const remoteConfig = recorded<RemoteConfig>('remoteConfig', {
  setDefaults: async (given) => void (defaults = given),
  fetchAll: async () => defaults,
  onUpdate: listens,
});
