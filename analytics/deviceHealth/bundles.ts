// Firebase takes 25 properties of 100 characters each for an event, so a sample travels as JSON texts with short keys.
import type { DeviceSample } from '@/platform/kits/deviceSampler/contract';

const MISSING = 'N/A';

const PERFORMANCE_LEVEL_MAP = { UNKNOWN: 0, LOW: 1, AVERAGE: 2, HIGH: 3, EXCELLENT: 4 } as const;

const BATTERY_STATUS_MAP: Partial<Record<string, number>> = {
  Unknown: 0,
  Charging: 1,
  Discharging: 2,
  Full: 3,
  'Not charging': 4,
};

export const sanitize = <Value>(value: Value) => (value == null || value === '' ? MISSING : value);

const boolToInt = (value: unknown) => (value == null ? MISSING : Number(Boolean(value)));

function bundle(fields: Record<string, unknown> | undefined) {
  if (!fields) return MISSING;
  return JSON.stringify(
    Object.fromEntries(Object.entries(fields).map(([key, value]) => [key, sanitize(value)])),
  );
}

export const buildCollectionTimestampBundle = (timestamp?: number, executionMs?: number, bridgeMs?: number) =>
  JSON.stringify({ ct: sanitize(timestamp), ned: sanitize(executionMs), bo: bridgeMs ?? null });

export const buildCpuBundle = (cpu: DeviceSample['cpu']) =>
  bundle(
    cpu && {
      ccf: cpu.currentCpuFrequency,
      ccup: cpu.currentCpuUsagePercent,
      mcf: cpu.maxCpuFrequency,
      mpc: cpu.mediaPerformanceClass,
      cc: cpu.coreCount,
    },
  );

export const buildMemoryBundle = (memory: DeviceSample['memory']) =>
  bundle(
    memory && {
      ilm: boolToInt(memory.isLowMemory),
      nha: memory.nativeHeapAllocatedMB,
      hr: memory.heapRemainingMB,
      hu: memory.heapUsedMB,
      tram: memory.totalRamGB,
      rup: memory.ramUsagePercent,
      hl: memory.heapLimitMB,
      aram: memory.availableRamGB,
    },
  );

export const buildMemoryRamBundle = (memory: DeviceSample['memory']) =>
  bundle(
    memory && {
      ilm: boolToInt(memory.isLowMemory),
      tram: memory.totalRamGB,
      rup: memory.ramUsagePercent,
      aram: memory.availableRamGB,
    },
  );

export const buildMemoryHeapBundle = (memory: DeviceSample['memory']) =>
  bundle(
    memory && {
      nha: memory.nativeHeapAllocatedMB,
      hr: memory.heapRemainingMB,
      hu: memory.heapUsedMB,
      hl: memory.heapLimitMB,
    },
  );

export const buildNetworkCoreBundle = (network: DeviceSample['network']) =>
  bundle(
    network && {
      nt: network.networkType,
      cn: network.carrierName,
      ct: network.cellularType,
      ss: network.signalStrength,
      ic: boolToInt(network.isConnected),
    },
  );

export const buildNetworkStrengthBundle = (network: DeviceSample['network']) =>
  bundle(network && { bd: network.bandwidthAverage, ds: network.downloadSpeed, us: network.uploadSpeed });

export const buildStorageBundle = (storage: DeviceSample['storage']) =>
  bundle(storage && { ts: storage.totalStorageGB, as: storage.availableStorageGB });

export const buildBatteryBundle = (battery: DeviceSample['battery']) =>
  bundle(
    battery && {
      bp: battery.batteryPercentage,
      ic: boolToInt(battery.isCharging),
      bs: BATTERY_STATUS_MAP[battery.batteryStatus ?? 'Unknown'] ?? 0,
      tp: battery.temperature,
      vt: battery.voltage,
    },
  );

const levelOf = (block?: { performanceLevel?: keyof typeof PERFORMANCE_LEVEL_MAP | null }) =>
  PERFORMANCE_LEVEL_MAP[block?.performanceLevel ?? 'UNKNOWN'];

export const buildConfigStatusBundle = (
  cpu: DeviceSample['cpu'],
  memory: DeviceSample['memory'],
  network: DeviceSample['network'],
  storage: DeviceSample['storage'],
  battery: DeviceSample['battery'],
) =>
  JSON.stringify({
    cpu: levelOf(cpu),
    memory: levelOf(memory),
    network: levelOf(network),
    storage: levelOf(storage),
    battery: levelOf(battery),
  });
