import { STORAGE_KEYS } from '@/constants/storageKeys';
import { keyValueStore, protectedStore } from '@/platform/kits/keyValueStore';

const CREDENTIALS: readonly string[] = [
  STORAGE_KEYS.ACCESS_TOKEN,
  STORAGE_KEYS.REFRESH_TOKEN,
  STORAGE_KEYS.STREAM_TOKEN,
  STORAGE_KEYS.CHAT_TOKEN,
];

const isCredential = (key: string) => CREDENTIALS.includes(key);

async function readCredential(key: string): Promise<string | null> {
  const kept = await protectedStore.get(key);
  if (kept !== null) return kept;

  // Earlier versions kept credentials in the plain store.
  const [old = null] = await keyValueStore.getMany([key]);
  if (old === null) return protectedStore.get(key); // another reader may have moved it just now
  await writeCredential(key, old);
  return old;
}

async function writeCredential(key: string, text: string) {
  await protectedStore.set(key, text);
  await keyValueStore.removeMany([key]);
}

const removeCredentials = (keys: readonly string[]) =>
  Promise.all(keys.map((key) => protectedStore.remove(key)));

/** The plain and the protected store as one. Texts only, and failures reach the caller. */
export const rawStore = {
  read: async (key: string): Promise<string | null> => (await rawStore.readMany([key]))[0] ?? null,

  async readMany(keys: readonly string[]): Promise<(string | null)[]> {
    const plain = await keyValueStore.getMany(keys);
    return Promise.all(
      keys.map(async (key, i) => (isCredential(key) ? readCredential(key) : (plain[i] ?? null))),
    );
  },

  write: (key: string, text: string) =>
    isCredential(key) ? writeCredential(key, text) : keyValueStore.set(key, text),

  async remove(...keys: string[]): Promise<void> {
    await Promise.all([keyValueStore.removeMany(keys), removeCredentials(keys.filter(isCredential))]);
  },

  async keys(): Promise<string[]> {
    const held = await Promise.all(CREDENTIALS.map((key) => protectedStore.get(key)));
    return [...new Set([...(await keyValueStore.keys()), ...CREDENTIALS.filter((_, i) => held[i] !== null)])];
  },

  async clear(): Promise<void> {
    await Promise.all([keyValueStore.clear(), removeCredentials(CREDENTIALS)]);
  },
};
