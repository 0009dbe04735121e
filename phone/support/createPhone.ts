import type { Who } from '@/backend/world/cast';
import type { Backend } from '@/backend/createBackend';
import { seenHints, storedSession, type Stored } from '@/e2e/support/storage';
import { createDisk, readDisk } from './disk';
import { launch, type AppProcess, type LaunchOptions } from './launch';
import type { Method, Os } from './native/types';
import { createScreen } from './screen';

interface PhoneOptions extends Partial<Omit<LaunchOptions, 'onFault' | 'replacements'>> {
  os: Os;
  backend: Backend;
}

export interface OpenOptions {
  /** Whose session is stored, with all hints seen. Without it, the app is freshly installed. */
  as?: Who;
  /** Stored on top of the session, under the app's own key names. Null leaves a key out. */
  storage?: Stored;
  /** The process starts without a screen, as for a push. */
  inBackground?: boolean;
}

export type Phone = ReturnType<typeof createPhone>;

/** One phone with the release bundle installed. Whatever reads from it can be handed to `expect.poll`. */
export function createPhone({ os, backend, exported = 'dist/phone', ...options }: PhoneOptions) {
  const device = { os, backendUrl: backend.url, disk: createDisk({}), answers: new Map<string, Method>() };
  const faults: string[] = [];
  const replacements = new Map<string, object>();
  let running: AppProcess | undefined;

  function app() {
    if (!running) throw new Error('The app is not running: call phone.open() first.');
    return running;
  }

  /** The arguments of each call of "Module.method" since the last start, oldest first. */
  const calls = (name: string) =>
    app()
      .native.calls.filter((call) => call.name === name)
      .map(({ args }) => args);

  function stop() {
    running?.stop();
    running = undefined;
  }

  function start(inBackground = false) {
    stop();
    running = launch(device, { ...options, exported, replacements, onFault: (fault) => faults.push(fault) });
    if (!inBackground) running.show();
  }

  return {
    ...createScreen(
      () => app().views,
      (ms) => app().skip(ms),
    ),
    calls,
    stop,

    open({ as, storage, inBackground }: OpenOptions = {}) {
      device.disk = createDisk({ ...(as && { ...storedSession(backend, as), ...seenHints() }), ...storage });
      start(inBackground);
    },
    /** Draws the app that was opened `inBackground`. */
    bringToFront: () => app().show(),
    /** A new process, with whatever the last one has stored. */
    restart: () => start(),
    /** Both stores as the app reads them. */
    storage: () => readDisk(device.disk),
    /** What lies in the cache folder and in iOS's temporary one, by its path. Add what earlier use has left there. */
    cache: () => device.disk.cache,

    /** From now on "Module.method" does this. Say it before `open` if the start needs it. */
    answer: (name: string, method: Method) => void device.answers.set(name, method),
    /** Gives one of our own exported objects other members, where a hosted service stands behind it. Say it before `open`. */
    replace: (exportName: string, members: object) => void replacements.set(exportName, members),
    /** A native module's event, under the name that its kit listens to. */
    emit: (event: string, value?: unknown) => app().emit(event, value),
    /** The same for Expo's modules, each of which has events of its own. */
    emitFromExpo: (module: string, event: string, value?: unknown) =>
      app().native.emitFromExpo(module, event, value),
    /** `notification` is what the system shows by itself in the background. */
    receivePush: (data: object, notification?: { title?: string; body?: string }) =>
      app().receivePush(data, notification),
    /** Android starts a task without a screen, as services do. */
    runTask: (name: string, data: object) => app().runTask(name, data),
    pressNotification: (notification: object) => app().pressNotification(notification),
    pressBack: () => app().emit('hardwareBackPress', {}),

    /** Countdowns are so much further at their next tick, and requests that may take no longer have timed out. */
    skip: (ms: number) => app().skip(ms),

    /** The names of all native methods called so far, oldest first. */
    callNames: () => app().native.calls.map(({ name }) => name),
    /** The properties of each analytics event of this name, as Firebase got them. */
    events: (name: string): Record<string, any>[] =>
      calls('NativeRNFBTurboAnalytics.logEvent')
        .filter(([logged]) => logged === name)
        .map(([, properties]) => properties),

    /** What the app has told the screen reader by itself since the last start, oldest first. */
    spoken: () =>
      app()
        .native.calls.filter(({ name }) => /^Accessibility\w+\.announce/.test(name))
        .map(({ args }) => args[0] as string),

    /** The names on the root stack, from the bottom up. */
    routes: () =>
      app()
        .navigation()
        ?.getRootState()
        ?.routes.map(({ name }) => name) ?? [],
    /** The navigation container, once a screen shows. */
    navigation: () => app().navigation()!,
    navigate: (name: string, params?: object) => app().navigation()!.navigate(name, app().inside(params)),

    /** The value of a React context around the views, known by a member that only it has. */
    provided: (member: string) => app().views.provided(member),

    /** Waits until no request is under way and the screen has stopped changing. */
    settle: () => app().settle(),

    modulesRun: () => app().modulesRun(),
    /** Uncaught errors, broken screens and logged bugs so far. */
    faults: () => faults,
  };
}
