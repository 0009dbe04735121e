import { navigationRef } from '@/core/navigation/navigationService';
import { device } from '@/platform/kits/device';
import type { DeviceSample } from '@/platform/kits/deviceSampler/contract';
import * as bundles from './bundles';

const { sanitize } = bundles;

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
    collection_timestamp: bundles.buildCollectionTimestampBundle(
      sample.timestamp,
      sample.nativeExecutionDurationMs,
      bridgeMs,
    ),
    cpu: bundles.buildCpuBundle(cpu),
    memory: bundles.buildMemoryBundle(memory),
    memory_ram: bundles.buildMemoryRamBundle(memory),
    memory_heap: bundles.buildMemoryHeapBundle(memory),
    network_core: bundles.buildNetworkCoreBundle(network),
    network_strength: bundles.buildNetworkStrengthBundle(network),
    storage: bundles.buildStorageBundle(storage),
    battery: bundles.buildBatteryBundle(battery),
    config_status: bundles.buildConfigStatusBundle(cpu, memory, network, storage, battery),
    timezone: sanitize(device.locale().timeZone),
  };
}
