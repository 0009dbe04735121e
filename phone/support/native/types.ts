export type Os = 'android' | 'ios';

export type Method = (...args: any[]) => unknown;

/** Native modules by name, each with the members that it needs. */
export type Modules = Record<string, Record<string, unknown>>;

/** What outlives the app's process. */
export interface Disk {
  plain: Map<string, string>;
  keychain: Map<string, string>;
  /** What lies in the cache folder and in iOS's temporary one, such as "Library/Caches/fonts". */
  cache: Set<string>;
}

/** The running app, as the native side sees it. */
export interface Runtime {
  /** A copy made inside the app's context: kits refuse records and errors that were made outside. */
  inside: <Value>(value: Value) => Value;
  /** Calls the app's code in a task of its own, unless the process has ended by then. */
  later: (work: () => unknown, ms?: number) => void;
  /** Sends an event of React Native's device emitter. */
  emit: (name: string, value?: unknown) => void;
}
