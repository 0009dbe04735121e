import { navigationRef } from '@/core/navigation/navigationService';
import { device } from '@/platform/kits/device';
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

const sanitize = <Value>(value: Value) => (value == null || value === '' ? MISSING : value);

/** Of a block of the sample, the named fields under their short keys. */
function bundle<Block extends object>(block: Block | undefined, fields: Record<string, keyof Block>) {
  if (!block) return MISSING;
  const valueOf = (field: keyof Block) =>
    typeof block[field] === 'boolean' ? Number(block[field]) : sanitize(block[field]);
  return JSON.stringify(
    Object.fromEntries(Object.entries(fields).map(([key, field]) => [key, valueOf(field)])),
  );
}

const buildCollectionTimestampBundle = (timestamp?: number, executionMs?: number, bridgeMs?: number) =>
  JSON.stringify({ ct: sanitize(timestamp), ned: sanitize(executionMs), bo: bridgeMs ?? null });

const buildCpuBundle = (cpu: DeviceSample['cpu']) =>
  bundle(cpu, {
    ccf: 'currentCpuFrequency',
    ccup: 'currentCpuUsagePercent',
    mcf: 'maxCpuFrequency',
    mpc: 'mediaPerformanceClass',
    cc: 'coreCount',
  });

const buildMemoryBundle = (memory: DeviceSample['memory']) =>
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

const buildMemoryRamBundle = (memory: DeviceSample['memory']) =>
  bundle(memory, { ilm: 'isLowMemory', tram: 'totalRamGB', rup: 'ramUsagePercent', aram: 'availableRamGB' });

const buildMemoryHeapBundle = (memory: DeviceSample['memory']) =>
  bundle(memory, {
    nha: 'nativeHeapAllocatedMB',
    hr: 'heapRemainingMB',
    hu: 'heapUsedMB',
    hl: 'heapLimitMB',
  });

const buildNetworkCoreBundle = (network: DeviceSample['network']) =>
  bundle(network, {
    nt: 'networkType',
    cn: 'carrierName',
    ct: 'cellularType',
    ss: 'signalStrength',
    ic: 'isConnected',
  });

const buildNetworkStrengthBundle = (network: DeviceSample['network']) =>
  bundle(network, { bd: 'bandwidthAverage', ds: 'downloadSpeed', us: 'uploadSpeed' });

const buildStorageBundle = (storage: DeviceSample['storage']) =>
  bundle(storage, { ts: 'totalStorageGB', as: 'availableStorageGB' });

const buildBatteryBundle = (battery: DeviceSample['battery']) =>
  bundle(battery && { ...battery, status: BATTERY_STATUS_MAP[battery.batteryStatus ?? 'Unknown'] ?? 0 }, {
    bp: 'batteryPercentage',
    ic: 'isCharging',
    bs: 'status',
    tp: 'temperature',
    vt: 'voltage',
  });

const levelOf = (block?: { performanceLevel?: keyof typeof PERFORMANCE_LEVEL_MAP | null }) =>
  PERFORMANCE_LEVEL_MAP[block?.performanceLevel ?? 'UNKNOWN'];

const buildConfigStatusBundle = (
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

/** Firebase takes 25 properties of 100 characters each for an event, so most travel as JSON texts with short keys. */
export function sampleProperties(sample: DeviceSample, bookingId: string | null) {
  const { cpu, memory, network, storage, battery } = sample;
  const bridgeMs = sample.bridgeStartMs == null ? undefined : Date.now() - sample.bridgeStartMs;
  return {
    screen_name: sanitize(navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : null),
    device_brand: sanitize(device.hardware().brand),
    device_model: sanitize(sample.deviceName),
    os_type: 'android',
    os_version: device.osVersion(),
    booking_id: sanitize(bookingId),
    collection_timestamp: buildCollectionTimestampBundle(
      sample.timestamp,
      sample.nativeExecutionDurationMs,
      bridgeMs,
    ),
    cpu: buildCpuBundle(cpu),
    memory: buildMemoryBundle(memory),
    memory_ram: buildMemoryRamBundle(memory),
    memory_heap: buildMemoryHeapBundle(memory),
    network_core: buildNetworkCoreBundle(network),
    network_strength: buildNetworkStrengthBundle(network),
    storage: buildStorageBundle(storage),
    battery: buildBatteryBundle(battery),
    config_status: buildConfigStatusBundle(cpu, memory, network, storage, battery),
    timezone: sanitize(device.locale().timeZone),
  };
}
