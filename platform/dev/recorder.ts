type Method = (...args: any[]) => unknown;

interface RecordedCall {
  /** Kit and method, as in "crashReports.log". */
  name: string;
  args: unknown[];
}

declare global {
  /** Journeys read it from the page. */
  var recorder: Recorder;
  /** Answers that must hold from the first line of the app on; journeys set them before the page loads. */
  var recorderAnswers: Record<string, Method> | undefined;
}

const calls: RecordedCall[] = [];
const answers = new Map<string, Method>(Object.entries(globalThis.recorderAnswers ?? {}));
const listeners = new Map<string, Set<Method>>();

/** What the outside kits were asked, how they shall answer from now on, and a way to speak for them. */
export const recorder = {
  calls,
  /** The arguments of each call of one method, oldest first. */
  callsTo: (name: string) => calls.filter((call) => call.name === name).map((call) => call.args),
  answer: (name: string, method: Method) => void answers.set(name, method),
  /** Calls the listeners that were given to a method such as "links.onLink". */
  emit(name: string, ...args: unknown[]) {
    for (const listener of new Set(listeners.get(name))) listener(...args);
  },
  reset() {
    calls.length = 0;
    answers.clear();
  },
};
type Recorder = typeof recorder;
globalThis.recorder = recorder;

export function record<Kit extends object>(kitName: string, kit: Kit): Kit {
  const members = Object.entries(kit).map(([key, usual]) => {
    if (typeof usual !== 'function') return [key, usual];
    const name = `${kitName}.${key}`;
    const noted: Method = (...args) => {
      calls.push({ name, args });
      const answer = answers.get(name);
      if (answer) return answer(...args);
      return 'listens' in usual ? listen(name, args.at(-1)) : usual(...args);
    };
    return [key, noted];
  });
  return Object.fromEntries(members);
}

function listen(name: string, listener: Method) {
  const ofMethod = listeners.get(name) ?? new Set();
  listeners.set(name, ofMethod.add(listener));
  return () => void ofMethod.delete(listener);
}
