import { readdirSync, readFileSync } from 'node:fs';
import { setTimeout as wait } from 'node:timers/promises';
import { format } from 'node:util';
import { runInContext, type Context } from 'node:vm';
import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import { createRuntime } from './createRuntime';
import { createNativeSide, type Device } from './native/createNativeSide';
import { olderViews } from './native/kits';
import type { Method, Os } from './native/types';
import { createViews } from './views';

/** The app logs a failed step and goes on. Where the error reads like this, it is a bug and not bad luck. */
const BUG = /is not (a function|a constructor|defined|iterable)|Cannot (read|set|destructure) propert/;

export interface LaunchOptions {
  /** An export's folder. */
  exported: string;
  onFault: (description: string) => void;
  /** Told whenever the view tree has changed, before any effect runs. */
  onDraw?: () => void;
  /** Timers of more milliseconds than this never fire. */
  longestTimer?: number;
  /** New members for objects that the app's modules export, by the export's name. */
  replacements: Map<string, object>;
}

export function bundleIn(exported: string, os: Os): string {
  const folder = `${exported}/_expo/static/js/${os}`;
  return `${folder}/${readdirSync(folder).find((name) => name.endsWith('.js'))}`;
}

export type AppProcess = ReturnType<typeof launch>;

/** Starts a release bundle as the system starts an app's process: its script runs, and nothing is drawn yet. */
export function launch(
  device: Device,
  { exported, onFault, onDraw = () => {}, longestTimer, replacements }: LaunchOptions,
) {
  const onError = (error: any) => onFault(String(error?.stack ?? error?.message ?? error));
  const runtime = createRuntime(onError, longestTimer);
  const { context } = runtime;
  let isShown = false;
  let pushes = 0;
  let drawings = 0;
  const views = createViews(runtime, () => {
    drawings++;
    onDraw();
  });
  const native = createNativeSide(runtime, device, {
    NativeDOMCxx: views.elements,
    NativeMicrotasksCxx: { queueMicrotask: runtime.queueMicrotask },
    ExceptionsManager: { reportException: onError },
  });
  // React Navigation announces its containers here, in release builds too.
  const containers = new Map<NavigationContainerRef<ParamListBase>, unknown>();

  Object.assign(context, native.globals, {
    nativeFabricUIManager: views.manager,
    RN$LegacyInterop_UIManager_getConstants: olderViews,
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({ NativeProps: {}, Commands: {} }),
    RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
    __nativeComponentRegistry__hasComponent: () => true,
    REACT_NAVIGATION_DEVTOOLS: containers,
  });
  listenToConsole(context, (level, line) => {
    if (process.env.PHONE_LOG) console.log(`[${level}]`, line);
    if (level === 'error' && BUG.test(line)) onFault(line);
  });
  const modulesRun = noteModules(context, replacements);

  const bundle = bundleIn(exported, device.os);
  runInContext(readFileSync(bundle, 'utf8'), context, { filename: `${device.os}.bundle` });

  let tasks = 0;
  /** Android's way to run JavaScript without a screen. */
  function runTask(name: string, data: object) {
    const task = [++tasks, name, runtime.inside(data)];
    runtime.later(() => context.RN$AppRegistry.startHeadlessTask(...task));
  }

  return {
    views,
    native,
    emit: runtime.emit,
    inside: runtime.inside,
    skip(ms: number) {
      runtime.skip(ms);
      native.skip(ms);
    },
    /** The text of each module that has run, which is what a start costs. */
    modulesRun: () => modulesRun.map(String),
    navigation: () => [...containers.keys()].findLast((container) => container.isReady()),
    async settle() {
      // A screen that never rests, such as one with a fast clock, is given up on.
      for (let looks = 0, seen = -1; looks < 100 && (seen !== drawings || native.isBusy()); looks++) {
        seen = drawings;
        await wait(30);
      }
    },
    show() {
      isShown = true;
      context.RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });
    },
    runTask,
    /** Firebase delivers a push in one of three ways. */
    receivePush(data: object, notification?: object) {
      const message = { messageId: `push-${++pushes}`, data, notification };
      if (isShown) return runtime.emit('rnfb_messaging_message_received', message);
      if (device.os === 'ios') return runtime.emit('rnfb_messaging_message_received_background', message);
      runTask('ReactNativeFirebaseMessagingHeadlessTask', message);
    },
    /** So does the notification kit a press. */
    pressNotification(notification: object) {
      const [name, event] = ['app.notifee.notification-event', { type: 1, detail: { notification } }];
      if (isShown) return runtime.emit(name, event);
      if (device.os === 'ios') return runtime.emit(`${name}-background`, event);
      runTask(name, event);
    },
    stop() {
      runtime.stop();
      native.close();
    },
  };
}

/** A console that can't be silenced, as a release build would. */
function listenToConsole(context: Context, onLine: (level: string, line: string) => void) {
  const console = new Proxy(
    {},
    {
      get:
        (_, level) =>
        (...args: unknown[]) =>
          onLine(String(level), format(...args)),
      set: () => true,
    },
  );
  Object.defineProperty(context, 'console', { get: () => console, set() {} });
}

/** Stands between the bundle and Metro's `__d`, which defines a module. */
function noteModules(context: Context, replacements: LaunchOptions['replacements']) {
  const factoriesRun: Method[] = [];
  let define: Method | undefined;
  const noting =
    (factory: Method) =>
    (...args: any[]) => {
      factoriesRun.push(factory);
      factory(...args);
      const { exports } = args[4];
      for (const [name, members] of replacements) {
        if (Object.hasOwn(exports ?? {}, name)) Object.assign(exports[name], members);
      }
    };
  Object.defineProperty(context, '__d', {
    set(real) {
      define = real;
    },
    get: () => define && ((factory: Method, ...rest: unknown[]) => define!(noting(factory), ...rest)),
  });
  return factoriesRun;
}
