// Runs on the engine, before the app's bundle and in the same context: the made-up phone of phone/support.
import { launch } from '@/phone/support/launch';
import { createScreen } from '@/phone/support/screen';
import { context, run, stop, whenAsked } from './node';
import type { Recording } from './record';

declare const RECORDING: Recording;
declare const UNTIL: string;
declare const cpuMs: () => number;
declare const print: (text: string) => void;

const until = new RegExp(UNTIL);
let onDraw = () => {};

const disk = {
  plain: new Map(RECORDING.plain),
  keychain: new Map(RECORDING.keychain),
  cache: new Set<string>(),
};
const app = launch(
  { os: 'android', backendUrl: '', disk, answers: new Map() },
  { exported: '', onFault: print, onDraw: () => onDraw(), replacements: new Map() },
);
const phone = createScreen(() => app.views);

// `__d` would note the modules that run, and costs time for each.
const {
  HermesInternal: _,
  __d,
  ...globals
} = Object.getOwnPropertyDescriptors(context) as PropertyDescriptorMap;
Object.defineProperties(globalThis, globals);
Object.setPrototypeOf(context, globalThis);

const before = cpuMs();

/** Called once the bundle has run. */
(globalThis as any).begin = () => {
  let asked = 0;
  whenAsked((path) => {
    if (path.includes('experts/feed')) asked ||= cpuMs() - before;
  });
  onDraw = () => {
    if (!phone.shows(until)) return;
    onDraw = () => {};
    print(JSON.stringify({ shown: cpuMs() - before, asked }));
    stop();
  };
  app.show();
  run();
};
