import { recorded } from '../recorded';
import type { BatteryOptimization } from './contract';

export const batteryOptimization = recorded<BatteryOptimization>('batteryOptimization', {
  isEnabled: async () => false,
  openSettings: async () => {},
});
