import type { Method, Modules, Runtime } from './types';

/** Asked for, but in no build of ours; or optional parts of React Native that aren't made up here. */
const ABSENT = [
  'Truecaller',
  'Callingx',
  'ExpoUpdates',
  'ExponentKernel',
  'ExpoGo',
  'EXDevLauncher',
  'NativeUnimoduleProxy',
  'NativePerformanceCxx',
  'NativeIntersectionObserverCxx',
  'NativeMutationObserverCxx',
  'NativeViewTransitionCxx',
  'BlobModule',
  'PlatformLocalStorage',
  'RNC_AsyncSQLiteDBStorage',
];

/** Their thousands of calls would bury the others. */
const UNNOTED = /Cxx$|^NativeAnimated|^Worklets$|^Reanimated$/;

export interface NativeCall {
  /** "Module.method" */
  name: string;
  args: any[];
}

/** What Expo's modules and shared objects are built on. */
export class EventEmitter {
  #listeners = new Set<{ event: string; listener: Method }>();

  addListener(event: string, listener: Method) {
    const entry = { event, listener };
    this.#listeners.add(entry);
    return { remove: () => void this.#listeners.delete(entry) };
  }
  removeListener(event: string, listener?: Method) {
    for (const entry of this.#listeners) {
      if (entry.event === event && (!listener || entry.listener === listener)) this.#listeners.delete(entry);
    }
  }
  removeAllListeners(event: string) {
    this.removeListener(event);
  }
  emit(event: string, value: unknown) {
    for (const entry of Array.from(this.#listeners)) if (entry.event === event) entry.listener(value);
  }
  release() {}
}

/** Constants are read as members or through `getConstants`, by the kit's age. */
export const constants = ({ inside }: Runtime, values: object) => ({
  ...values,
  getConstants: () => inside(values),
});

/**
 * Makes up native modules. Every method notes its call and gives the road's answer, else the module's own, else what
 * its `otherwise` gives, else a promise of nothing.
 */
export function createBridge({ inside }: Runtime, answers: Map<string, Method>) {
  const calls: NativeCall[] = [];

  const carriedIn = (result: unknown) =>
    result instanceof Promise
      ? result.then(inside, (error) => Promise.reject(inside(error)))
      : inside(result);

  function method(name: string, usual: Method, isNoted: boolean): Method {
    return (...args) => {
      if (isNoted) calls.push({ name, args });
      const answer = answers.get(name);
      return answer ? carriedIn(answer(...args)) : usual(...args);
    };
  }

  function madeUp(name: string, { otherwise = async () => {}, ...known }: Modules[string] = {}) {
    const isNoted = !UNNOTED.test(name);
    const members: Record<string | symbol, unknown> = { getConstants: () => ({}) };
    for (const [key, member] of Object.entries(known)) {
      const isMethod = typeof member === 'function' && /^[a-z]/.test(key);
      members[key] = isMethod ? method(`${name}.${key}`, member as Method, isNoted) : member;
    }
    return new Proxy(members, {
      get(_, key) {
        if (key in members || typeof key === 'symbol' || key === 'then' || key === '__esModule')
          return members[key];
        if (/^[A-Z_]+$/.test(key)) return undefined;
        return (members[key] = /^[A-Z][a-z]/.test(key)
          ? class extends EventEmitter {}
          : method(`${name}.${key}`, otherwise as Method, isNoted));
      },
    });
  }

  /** Has every module that is asked for. `common` gives members that each of them has. */
  function registry(known: Modules, common = () => ({})) {
    const made: Record<string, ReturnType<typeof madeUp>> = {};
    return new Proxy(made, {
      get: (_, name) =>
        typeof name === 'symbol' || ABSENT.includes(name)
          ? undefined
          : (made[name] ??= Object.assign(madeUp(name, known[name]), common())),
    });
  }

  return { calls, madeUp, registry };
}
