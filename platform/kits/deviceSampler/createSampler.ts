import { createListeners } from '../listeners';
import type {
  DeviceSample,
  DeviceSampler,
  Measurements,
  PerformanceClass,
  PerformanceLevel,
  PerformanceThresholds,
} from './contract';

/** How one platform measures. A reading that fails or answers nothing leaves its block out of the sample. */
export type DeviceReadings = {
  [Class in PerformanceClass]: () => Promise<Measurements[Class] | undefined>;
} & {
  deviceName(): string | null;
};

const SHORTEST_INTERVAL_SECS = 1;

export const toMB = (bytes: number) => Math.round(bytes / 2 ** 20);
export const toGB = (bytes: number) => Math.round((bytes / 2 ** 30) * 100) / 100;

const ratedValue: { [Class in PerformanceClass]: (block: Measurements[Class]) => number | null | undefined } =
  {
    cpu: (cpu) => cpu.coreCount,
    memory: (memory) => memory.totalRamGB,
    network: (network) => network.downloadSpeed,
    storage: (storage) => storage.availableStorageGB,
    battery: (battery) => battery.batteryPercentage,
  };

function rate(
  value: number | null | undefined,
  least: PerformanceThresholds[PerformanceClass] = {},
): PerformanceLevel {
  if (value == null || (least.average ?? least.high ?? least.excellent) == null) return 'UNKNOWN';
  if (value >= (least.excellent ?? Infinity)) return 'EXCELLENT';
  if (value >= (least.high ?? Infinity)) return 'HIGH';
  return value >= (least.average ?? Infinity) ? 'AVERAGE' : 'LOW';
}

export function createSampler(readings: DeviceReadings): DeviceSampler {
  const { listen, emit } = createListeners<DeviceSample>();
  let thresholds: PerformanceThresholds | undefined;
  let classes: readonly PerformanceClass[] = [];
  let timer: ReturnType<typeof setInterval> | undefined;

  async function measure<Class extends PerformanceClass>(name: Class): Promise<DeviceSample> {
    try {
      const block = (await readings[name]()) as Measurements[Class] | undefined;
      if (!block) return {};
      return { [name]: { ...block, performanceLevel: rate(ratedValue[name](block), thresholds?.[name]) } };
    } catch {
      return {};
    }
  }

  async function takeSample() {
    const timestamp = Date.now();
    const blocks = await Promise.all(classes.map(measure));
    const now = Date.now();
    const sample: DeviceSample = Object.assign({}, ...blocks, {
      deviceName: readings.deviceName(),
      timestamp,
      nativeExecutionDurationMs: now - timestamp,
      bridgeStartMs: now,
    });
    emit(sample);
  }

  function sampleEvery(seconds: number) {
    clearInterval(timer);
    timer = setInterval(takeSample, Math.max(seconds, SHORTEST_INTERVAL_SECS) * 1000);
  }

  return {
    async initialize(given) {
      thresholds = given;
    },
    async startCollection(wanted, seconds) {
      classes = wanted;
      sampleEvery(seconds);
    },
    updateInterval: async (seconds) => sampleEvery(seconds),
    onSample: listen,
  };
}
