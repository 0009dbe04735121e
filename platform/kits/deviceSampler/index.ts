import { recorded } from '../recorded';
import { createSampler, type DeviceReadings, toMB } from './createSampler';

/** What only some browsers tell. */
interface Extras {
  deviceMemory?: number;
  connection?: { type?: string; downlink?: number };
  getBattery?(): Promise<{ level: number; charging: boolean }>;
}
const browser = () => navigator as Navigator & Extras;

const readings = recorded<DeviceReadings>('deviceReadings', {
  deviceName: () => null,
  cpu: async () => ({ coreCount: browser().hardwareConcurrency }),
  async memory() {
    const heap = (performance as { memory?: { usedJSHeapSize: number; jsHeapSizeLimit: number } }).memory;
    return (
      heap && {
        totalRamGB: browser().deviceMemory,
        heapUsedMB: toMB(heap.usedJSHeapSize),
        heapLimitMB: toMB(heap.jsHeapSizeLimit),
        heapRemainingMB: toMB(heap.jsHeapSizeLimit - heap.usedJSHeapSize),
      }
    );
  },
  async network() {
    const { connection, onLine } = browser();
    return { networkType: connection?.type, isConnected: onLine, downloadSpeed: connection?.downlink };
  },
  // A page learns its own quota, not the size of the disk.
  storage: async () => undefined,
  async battery() {
    const battery = await browser().getBattery?.();
    return (
      battery && {
        batteryPercentage: Math.round(battery.level * 100),
        isCharging: battery.charging,
        batteryStatus: battery.charging ? 'Charging' : 'Discharging',
      }
    );
  },
});

export const deviceSampler = recorded('deviceSampler', createSampler(readings));
