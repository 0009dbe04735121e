// What phone/support takes from Node, for an engine that has none of it. Timers run in their order, without waiting.
import type { Recording } from './record';

declare const RECORDING: Recording;

type Work = (...args: any[]) => unknown;

interface Timer {
  at: number;
  every?: number;
  work: () => void;
}

const { setTimeout: runSoon } = globalThis as any;
const timers = new Map<number, Timer>();
const immediate: (() => void)[] = [];
let clock = 0;
let lastTimer = 0;
let isStopped = false;

function runNext() {
  if (isStopped) return;
  const work = immediate.shift() ?? nextTimer();
  if (!work) return;
  runSoon(runNext, 0);
  work();
}

function nextTimer() {
  const [first] = [...timers].sort(([, a], [, b]) => a.at - b.at);
  if (!first) return undefined;
  const [id, timer] = first;
  clock = Math.max(clock, timer.at);
  if (timer.every === undefined) timers.delete(id);
  else timer.at = clock + Math.max(timer.every, 1);
  return timer.work;
}

function add(work: Work, ms: number, args: unknown[], every?: number) {
  timers.set(++lastTimer, { at: clock + Math.max(0, Number(ms) || 0), every, work: () => work(...args) });
  return lastTimer;
}

/** Runs tasks and timers until `stop`. */
export const run = () => runSoon(runNext, 0);
export const stop = () => void (isStopped = true);

// These take the place of the globals in all that is bundled with this file.
export const setTimeout = (work: Work, ms = 0, ...args: unknown[]) => add(work, ms, args);
export const setInterval = (work: Work, ms = 0, ...args: unknown[]) => add(work, ms, args, ms);
export const clearTimeout = (id: number) => void timers.delete(id);
export const clearInterval = clearTimeout;
export const setImmediate = (work: Work, ...args: unknown[]) => void immediate.push(() => work(...args));
export const queueMicrotask = (work: () => void) => void Promise.resolve().then(work);
export const performance = { now: () => clock };

let heard = (_path: string) => {};
export const whenAsked = (work: typeof heard) => void (heard = work);

export async function fetch(address: string, { method }: { method: string }) {
  const path = address.replace(/^https?:\/\/[^/]+/, '').replace(/\?.*/, '');
  heard(path);
  await new Promise<void>((done) => void setTimeout(done, 5));
  const answer = RECORDING.answers[`${method} ${path}`];
  if (!answer) throw new Error('Offline');
  return { ...answer, text: async () => answer.text };
}
export class Headers {
  delete() {}
}
/** A web socket that opens and stays silent. */
export default class {
  protocol = '';
  on(event: string, listener: () => void) {
    if (event === 'open') setImmediate(listener);
  }
  send() {}
  close() {}
  terminate() {}
}

/** The engine has one context only, in which it runs the bundle by itself. */
export const context = {};
export const createContext = () => context;
export const runInContext = (code: string) =>
  code === '[JSON.parse, Error]' ? [JSON.parse, Error] : undefined;

export const readdirSync = () => ['app.js'];
export const readFileSync = (path: string) => RECORDING.files[path] ?? '';
export const statSync = () => undefined;
export const basename = (path: string) => path.split('/').pop();
let uuids = 0;
export const randomUUID = () => `00000000-0000-4000-8000-${String(++uuids).padStart(12, '0')}`;
export const createHash = () => ({ update: (text: string) => ({ digest: () => `hash-of-${text.length}` }) });
export const format = (...parts: unknown[]) => parts.map(String).join(' ');

// As much of a phone's `Intl` as a start asks for: the engine is built without.
const OPTIONS = { locale: 'en-IN', calendar: 'gregory', numberingSystem: 'latn', timeZone: 'Asia/Kolkata' };

function kind(members: object) {
  function Formatter() {
    return { ...members, resolvedOptions: () => OPTIONS };
  }
  Formatter.supportedLocalesOf = (locales: unknown) => [locales].flat();
  return Formatter;
}
(globalThis as any).Intl = {
  DateTimeFormat: kind({
    format: String,
    formatToParts: () => [{ type: 'timeZoneName', value: 'GMT+5:30' }],
  }),
  NumberFormat: kind({
    format: String,
    formatToParts: (value: number) => [{ type: 'integer', value: String(value) }],
  }),
  Collator: kind({ compare: (a: string, b: string) => (a < b ? -1 : Number(a > b)) }),
  getCanonicalLocales: (locales: unknown = []) => [locales].flat(),
};
