import notifee from 'react-native-notify-kit';
import type { BatteryOptimization } from './contract';

export const batteryOptimization: BatteryOptimization = {
  isEnabled: () => notifee.isBatteryOptimizationEnabled(),
  openSettings: () => notifee.openBatteryOptimizationSettings(),
};
