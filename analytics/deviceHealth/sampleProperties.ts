import { navigationRef } from '@/core/navigation/navigationService';
import { device } from '@/platform/kits/device';
import type { DeviceSample } from '@/platform/kits/deviceSampler/contract';
import * as bundles from './bundles';

const { sanitize } = bundles;

export function sampleProperties(sample: DeviceSample, bookingId: string | null) {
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
    cpu: bundles.buildCpuBundle(sample.cpu),
    memory: bundles.buildMemoryBundle(sample.memory),
    memory_ram: bundles.buildMemoryRamBundle(sample.memory),
    memory_heap: bundles.buildMemoryHeapBundle(sample.memory),
    network_core: bundles.buildNetworkCoreBundle(sample.network),
    network_strength: bundles.buildNetworkStrengthBundle(sample.network),
    storage: bundles.buildStorageBundle(sample.storage),
    battery: bundles.buildBatteryBundle(sample.battery),
    config_status: bundles.buildConfigStatusBundle(sample),
    timezone: sanitize(device.locale().timeZone),
  };
}
