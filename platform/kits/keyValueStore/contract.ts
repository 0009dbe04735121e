/** The plain store. The app reaches it through core/storage. */
export interface KeyValueStore {
  getMany(keys: readonly string[]): Promise<(string | null)[]>;
  set(key: string, text: string): Promise<void>;
  removeMany(keys: readonly string[]): Promise<void>;
  keys(): Promise<readonly string[]>;
  clear(): Promise<void>;
}

/** Encrypted at rest on phones. Such stores can't list their keys. */
export interface ProtectedStore {
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
}
