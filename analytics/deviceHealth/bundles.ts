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

/** Of a block of the sample, the named fields under their short keys. */
function bundle<Block extends object>(block: Block | undefined, fields: Record<string, keyof Block>) {
  if (!block) return MISSING;
  const valueOf = (field: keyof Block) =>
    typeof block[field] === 'boolean' ? Number(block[field]) : sanitize(block[field]);
  return JSON.stringify(
    Object.fromEntries(Object.entries(fields).map(([key, field]) => [key, valueOf(field)])),
  );
}

export const buildCollectionTimestampBundle = (timestamp?: number, executionMs?: number, bridgeMs?: number) =>
  JSON.stringify({ ct: sanitize(timestamp), ned: sanitize(executionMs), bo: bridgeMs ?? null });

export const buildCpuBundle = (cpu: DeviceSample['cpu']) =>
  bundle(cpu, {
    ccf: 'currentCpuFrequency',
    ccup: 'currentCpuUsagePercent',
    mcf: 'maxCpuFrequency',
    mpc: 'mediaPerformanceClass',
    cc: 'coreCount',
  });

export const buildMemoryBundle = (memory: DeviceSample['memory']) =>
  bundle(memory, {
    ilm: 'isLowMemory',
    nha: 'nativeHeapAllocatedMB',
    hr: 'heapRemainingMB',
    hu: 'heapUsedMB',
    tram: 'totalRamGB',
    rup: 'ramUsagePercent',
    hl: 'heapLimitMB',
    aram: 'availableRamGB',
  });

export const buildMemoryRamBundle = (memory: DeviceSample['memory']) =>
  bundle(memory, { ilm: 'isLowMemory', tram: 'totalRamGB', rup: 'ramUsagePercent', aram: 'availableRamGB' });

export const buildMemoryHeapBundle = (memory: DeviceSample['memory']) =>
  bundle(memory, {
    nha: 'nativeHeapAllocatedMB',
    hr: 'heapRemainingMB',
    hu: 'heapUsedMB',
    hl: 'heapLimitMB',
  });

export const buildNetworkCoreBundle = (network: DeviceSample['network']) =>
  bundle(network, {
    nt: 'networkType',
    cn: 'carrierName',
    ct: 'cellularType',
    ss: 'signalStrength',
    ic: 'isConnected',
  });

export const buildNetworkStrengthBundle = (network: DeviceSample['network']) =>
  bundle(network, { bd: 'bandwidthAverage', ds: 'downloadSpeed', us: 'uploadSpeed' });

export const buildStorageBundle = (storage: DeviceSample['storage']) =>
  bundle(storage, { ts: 'totalStorageGB', as: 'availableStorageGB' });

export const buildBatteryBundle = (battery: DeviceSample['battery']) =>
  bundle(battery && { ...battery, status: BATTERY_STATUS_MAP[battery.batteryStatus ?? 'Unknown'] ?? 0 }, {
    bp: 'batteryPercentage',
    ic: 'isCharging',
    bs: 'status',
    tp: 'temperature',
    vt: 'voltage',
  });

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
