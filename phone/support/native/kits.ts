// What the outside kits need to hear on every road. What only one road needs, that road says with `phone.answer`.
import { createHash, randomUUID } from 'node:crypto';
import { readFileSync, statSync } from 'node:fs';
import families from '@/constants/fontFamilies.json';
import { INSETS, WINDOW } from '../views';
import { constants, EventEmitter } from './bridge';
import type { Disk, Method, Modules, Runtime } from './types';

const granted = async () => ({ status: 'granted', granted: true });

/** Firebase lists a module's methods before it calls them, so they are read from the kit's own declaration. */
function firebase(kit: string, shortName: string, known = {}): Modules {
  const name = `NativeRNFBTurbo${shortName}`;
  const declaration = readFileSync(`node_modules/@react-native-firebase/${kit}/specs/${name}.ts`, 'utf8');
  const methods = [...declaration.matchAll(/^ {2}(\w+)\(/gm)].map(([, method]) => [method, async () => {}]);
  return { [name]: { ...Object.fromEntries(methods), getConstants: () => ({}), ...known } };
}

export function kitModules(runtime: Runtime, { plain }: Disk): Modules {
  const remoteConfig = async () => ({ result: true, constants: { values: {} } });
  const withCallback =
    (work: Method): Method =>
    (...args) => {
      const result = work(...args);
      runtime.later(() => args.at(-1)(null, result));
    };

  return {
    RNCAsyncStorage: {
      multiGet: withCallback((keys: string[]) => keys.map((key) => [key, plain.get(key) ?? null])),
      multiSet: withCallback((pairs: [string, string][]) => pairs.forEach((pair) => plain.set(...pair))),
      multiRemove: withCallback((keys: string[]) => keys.forEach((key) => plain.delete(key))),
      getAllKeys: withCallback(() => [...plain.keys()]),
      clear: withCallback(() => plain.clear()),
    },
    RNCSafeAreaContext: constants(runtime, {
      initialWindowMetrics: {
        insets: INSETS,
        frame: { x: 0, y: 0, width: WINDOW.width, height: WINDOW.height },
      },
    }),
    PlayInstallReferrer: { getInstallReferrerInfo: () => runtime.emit('play_install_referrer_value', {}) },
    RNAppsFlyer: { getAppsFlyerUID: withCallback(() => 'af-1') },
    NotifeeApiModule: {
      getDisplayedNotifications: async () => [],
      getNotificationSettings: async () => ({ authorizationStatus: 1 }),
      requestPermission: async () => ({ authorizationStatus: 1 }),
    },
    ...firebase(
      'app',
      'App',
      constants(runtime, {
        NATIVE_FIREBASE_APPS: [{ appConfig: { name: '[DEFAULT]' }, options: {} }],
        FIREBASE_RAW_JSON: '{}',
      }),
    ),
    ...firebase('app', 'Utils'),
    ...firebase('analytics', 'Analytics'),
    ...firebase('auth', 'Auth', constants(runtime, { APP_LANGUAGE: {}, APP_USER: {} })),
    ...firebase('crashlytics', 'Crashlytics', constants(runtime, { isCrashlyticsCollectionEnabled: true })),
    ...firebase('messaging', 'Messaging'),
    ...firebase('perf', 'Perf'),
    ...firebase('remote-config', 'Config', { setDefaults: remoteConfig, fetchAndActivate: remoteConfig }),
  };
}

/** Views of the older kind: each is given only the props that its native side names. */
export const olderViews = (): Record<string, object> => ({
  RTCVideoView: { NativeProps: { streamURL: 'String', mirror: 'boolean' } },
  RTCCameraPreviewView: { NativeProps: { isActive: 'boolean' } },
  RTCViewPip: { NativeProps: {}, Commands: { onCallClosed: 0, setPreferredContentSize: 1 } },
});

const permission = (name: string) => ({ [`get${name}Async`]: granted, [`request${name}Async`]: granted });

/** Any .mp4 can be played at once. */
class Film extends EventEmitter {
  duration = 6;
  constructor(readonly source: { uri: string }) {
    super();
  }
  play() {
    const status = this.source.uri.endsWith('.mp4') ? 'readyToPlay' : 'error';
    setTimeout(() => this.emit('statusChange', { status }), 0);
  }
  pause() {}
}

const APP_FOLDER = 'file:///app/';
const folderOf = (uri: string) => uri.slice(0, uri.lastIndexOf('/'));
const pathOf = (uri: string) => uri.slice(APP_FOLDER.length).replace(/\/$/, '');

export const expoModules = ({ keychain, cache }: Disk): Modules => ({
  ExponentConstants: { manifest: '{"scheme":"mivo"}', getWebViewUserAgentAsync: async () => 'WebView' },
  ExpoApplication: {
    applicationId: 'app.example',
    nativeApplicationVersion: '1.0.0',
    nativeBuildVersion: '1',
    androidId: 'a1',
  },
  ExpoDevice: { manufacturer: 'Maker', brand: 'Maker', modelName: 'One', osVersion: '15', totalMemory: 4e9 },
  ExpoSecureStore: {
    getValueWithKeyAsync: async (key: string) => keychain.get(key) ?? null,
    setValueWithKeyAsync: async (text: string, key: string) => void keychain.set(key, text),
    deleteValueWithKeyAsync: async (key: string) => void keychain.delete(key),
  },
  ExpoCrypto: {
    randomUUID: () => randomUUID(),
    digestStringAsync: async (_kind: string, text: string) => createHash('sha256').update(text).digest('hex'),
  },
  // Only the hosted services' kits use `fetch`.
  ExpoFetchModule: {
    NativeRequest: class {
      start = () => Promise.reject(new Error('Offline'));
      cancel() {}
    },
  },
  ExpoFontLoader: { getLoadedFonts: () => Object.keys(families) },
  ExpoLocalization: {
    getLocales: () => [{ languageTag: 'en-IN', regionCode: 'IN' }],
    getCalendars: () => [{ timeZone: 'Asia/Kolkata' }],
  },
  ExpoAudio: {
    ...permission('RecordingPermissions'),
    AudioPlayer: class extends EventEmitter {
      play() {}
      pause() {}
      remove() {}
    },
  },
  ExpoVideo: { VideoPlayer: Film },
  ExponentImagePicker: { ...permission('CameraPermissions'), ...permission('MediaLibraryPermissions') },
  // Files are this machine's, by their "file:" addresses. The only folders are the made-up cache and iOS's "tmp".
  FileSystem: {
    cacheDirectory: `${APP_FOLDER}Library/Caches`,
    FileSystemDirectory: class {
      constructor(readonly uri: string) {}
      validatePath() {}
      listAsRecords() {
        return [...cache]
          .filter((path) => folderOf(APP_FOLDER + path) === this.uri.replace(/\/$/, ''))
          .map((path) => ({ uri: APP_FOLDER + path, isDirectory: !/\.\w+$/.test(path) }));
      }
      delete() {
        cache.delete(pathOf(this.uri));
      }
    },
    FileSystemFile: class {
      exists: boolean;
      size?: number;
      constructor(readonly uri: string) {
        const found = statSync(new URL(uri), { throwIfNoEntry: false });
        this.exists = found !== undefined;
        this.size = found?.size;
      }
      validatePath() {}
      delete() {
        cache.delete(pathOf(this.uri));
      }
    },
  },
  ExpoLocation: permission('ForegroundPermissions'),
  ExpoTrackingTransparency: permission('Permissions'),
});
