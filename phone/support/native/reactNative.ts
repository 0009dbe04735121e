import { WINDOW } from '../views';
import { constants } from './bridge';
import type { Method, Modules, Os, Runtime } from './types';

const FRAME_MS = 16;

const SYSTEMS = {
  ios: { osVersion: '18.0', systemName: 'iOS', interfaceIdiom: 'phone' },
  android: { Version: 35, Release: '15', Manufacturer: 'Maker', Brand: 'Maker', Model: 'One' },
};

/** Nothing moves, but an animation ends when its time is up: a sheet waits for that before it goes. */
function animations({ later }: Runtime) {
  const running = new Map<number, Method>();
  function end(id: number, result: object) {
    const onEnd = running.get(id);
    running.delete(id);
    onEnd?.(result);
  }
  return {
    startAnimatingNode(id: number, _node: number, config: Record<string, any>, onEnd: Method) {
      running.set(id, onEnd);
      if (config.iterations === -1) return;
      later(
        () => end(id, { finished: true, value: config.toValue }),
        (config.frames?.length ?? 20) * FRAME_MS,
      );
    },
    stopAnimation: (id: number) => later(() => end(id, { finished: false })),
  };
}

export function reactNativeModules(runtime: Runtime, os: Os): Modules {
  const animated = animations(runtime);
  return {
    PlatformConstants: constants(runtime, {
      reactNativeVersion: { major: 0, minor: 86, patch: 3 },
      ...SYSTEMS[os],
    }),
    DeviceInfo: constants(runtime, { Dimensions: { window: WINDOW, screen: WINDOW } }),
    SourceCode: constants(runtime, { scriptURL: 'file:///app/index.bundle' }),
    AppState: {
      ...constants(runtime, { initialAppState: 'active' }),
      getCurrentAppState: (answer: Method) => answer({ app_state: 'active' }),
    },
    Appearance: { getColorScheme: () => 'dark' },
    NativeReactNativeFeatureFlagsCxx: { otherwise: () => undefined },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (work: Method) => runtime.later(() => work({ timeRemaining: () => 50 })),
    },
    NativeAnimatedModule: animated,
    NativeAnimatedTurboModule: animated,
    PermissionsAndroid: {
      checkPermission: async () => true,
      requestPermission: async () => 'granted',
      requestMultiplePermissions: async (names: string[]) =>
        Object.fromEntries(names.map((name) => [name, 'granted'])),
    },
  };
}
