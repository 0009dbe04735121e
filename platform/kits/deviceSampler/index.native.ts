import NetInfo from '@react-native-community/netinfo';
import { BatteryState, getPowerStateAsync } from 'expo-battery';
import * as Device from 'expo-device';
import { Paths } from 'expo-file-system';
import { Platform } from 'react-native';
import { createSampler, toGB, toMB } from './createSampler';

const BATTERY_STATUS: Record<BatteryState, string> = {
  [BatteryState.UNKNOWN]: 'Unknown',
  [BatteryState.UNPLUGGED]: 'Discharging',
  [BatteryState.CHARGING]: 'Charging',
  [BatteryState.FULL]: 'Full',
  [BatteryState.NOT_CHARGING]: 'Not charging',
};

export const deviceSampler = createSampler({
  deviceName: () => Device.modelName,
  // None of our kits reads the processor.
  cpu: async () => undefined,
  memory: async () => ({
    totalRamGB: Device.totalMemory ? toGB(Device.totalMemory) : undefined,
    heapLimitMB: Platform.OS === 'android' ? toMB(await Device.getMaxMemoryAsync()) : undefined,
  }),
  async network() {
    const state = await NetInfo.fetch();
    const cellular = state.type === 'cellular' ? state.details : undefined;
    const wifi = state.type === 'wifi' ? state.details : undefined;
    return {
      networkType: state.type,
      isConnected: state.isConnected,
      carrierName: cellular?.carrier,
      cellularType: cellular?.cellularGeneration,
      signalStrength: wifi?.strength,
      bandwidthAverage: wifi?.linkSpeed,
      downloadSpeed: wifi?.rxLinkSpeed,
      uploadSpeed: wifi?.txLinkSpeed,
    };
  },
  storage: async () => ({
    totalStorageGB: toGB(Paths.totalDiskSpace),
    availableStorageGB: toGB(Paths.availableDiskSpace),
  }),
  async battery() {
    const { batteryLevel, batteryState } = await getPowerStateAsync();
    // Simulators answer -1.
    if (batteryLevel < 0) return undefined;
    return {
      batteryPercentage: Math.round(batteryLevel * 100),
      isCharging: batteryState === BatteryState.CHARGING,
      batteryStatus: BATTERY_STATUS[batteryState],
    };
  },
});
