import type { KeyValueStore, ProtectedStore } from './contract';

// Browsers have no protected store, which is one reason why the browser build is not for customers.
const PROTECTED = 'protected:';

const plainKeys = () =>
  Array.from({ length: localStorage.length }, (_, i) => localStorage.key(i)!).filter(
    (key) => !key.startsWith(PROTECTED),
  );

export const keyValueStore: KeyValueStore = {
  getMany: async (keys) => keys.map((key) => localStorage.getItem(key)),
  set: async (key, text) => localStorage.setItem(key, text),
  removeMany: async (keys) => keys.forEach((key) => localStorage.removeItem(key)),
  keys: async () => plainKeys(),
  clear: async () => plainKeys().forEach((key) => localStorage.removeItem(key)),
};

export const protectedStore: ProtectedStore = {
  get: async (key) => localStorage.getItem(PROTECTED + key),
  set: async (key, text) => localStorage.setItem(PROTECTED + key, text),
  remove: async (key) => localStorage.removeItem(PROTECTED + key),
};
