import { randomUUID } from 'node:crypto';
import { hostObject } from '../views';
import { createBridge, EventEmitter } from './bridge';
import { expoModules, kitModules } from './kits';
import { createNetwork } from './network';
import { reactNativeModules } from './reactNative';
import type { Disk, Method, Modules, Os, Runtime } from './types';

export interface Device {
  os: Os;
  disk: Disk;
  backendUrl: string;
  /** A road's own answers, by "Module.method". */
  answers: Map<string, Method>;
}

function ownEvents() {
  const events = new EventEmitter();
  const names = ['addListener', 'removeListener', 'removeAllListeners', 'emit'] as const;
  return Object.fromEntries(names.map((name) => [name, events[name].bind(events)]));
}

/** All that lies below the bridge, as the globals through which JavaScript finds it. */
export function createNativeSide(runtime: Runtime, { os, disk, backendUrl, answers }: Device, more: Modules) {
  const { calls, madeUp, registry } = createBridge(runtime, answers);
  const network = createNetwork(runtime, os, backendUrl);
  const ofExpo = registry(expoModules(disk), ownEvents);
  const otherwise = () => hostObject({});

  return {
    calls,
    close: network.close,
    isBusy: network.isBusy,
    skip: network.skip,
    emitFromExpo: (module: string, event: string, value: unknown) =>
      runtime.later(() => (ofExpo[module]!.emit as Method)(event, runtime.inside(value))),
    globals: {
      nativeModuleProxy: registry({
        ...reactNativeModules(runtime, os),
        ...network.modules,
        ...kitModules(runtime, disk),
        ...more,
      }),
      // Worklets don't run, so a shared value never counts as changed.
      __workletsModuleProxy: madeUp('Worklets', { synchronizableGetBlocking: () => false, otherwise }),
      __reanimatedModuleProxy: madeUp('Reanimated', { getSettledUpdates: () => [], otherwise }),
      expo: {
        modules: ofExpo,
        EventEmitter,
        NativeModule: EventEmitter,
        SharedObject: EventEmitter,
        SharedRef: EventEmitter,
        uuidv4: () => randomUUID(),
        getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
      },
    },
  };
}
