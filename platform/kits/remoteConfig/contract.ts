export interface RemoteConfig {
  setDefaults(defaults: Record<string, string>): Promise<void>;
  /** Fetches and activates; answers every entry as text, the defaults included. */
  fetchAll(): Promise<Record<string, string>>;
  onUpdate(listener: (changedKeys: string[]) => void): () => void;
}
