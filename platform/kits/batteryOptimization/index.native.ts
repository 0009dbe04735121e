import { notifee } from '../notifee';
import type { BatteryOptimization } from './contract';

export const batteryOptimization: BatteryOptimization = {
  isEnabled: () => notifee.isBatteryOptimizationEnabled(),
  openSettings: () => notifee.openBatteryOptimizationSettings(),
};
