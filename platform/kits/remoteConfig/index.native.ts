import {
  fetchAndActivate,
  getAll,
  getRemoteConfig,
  onConfigUpdate,
} from '@react-native-firebase/remote-config';
import type { RemoteConfig } from './contract';

export const remoteConfig: RemoteConfig = {
  async setDefaults(defaults) {
    getRemoteConfig().defaultConfig = defaults;
  },

  async fetchAll() {
    await fetchAndActivate(getRemoteConfig());
    const entries = Object.entries(getAll(getRemoteConfig()));
    return Object.fromEntries(entries.map(([key, value]) => [key, value.asString()]));
  },

  onUpdate: (listener) =>
    onConfigUpdate(getRemoteConfig(), {
      next: (update) => listener([...update.getUpdatedKeys()]),
      error() {}, // the next start fetches anyway
      complete() {},
    }),
};
