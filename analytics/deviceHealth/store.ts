import { create } from 'zustand';
import type { DeviceDataSamplingConfig } from './configuration';

interface DeviceMetricsState {
  /** The configuration that sampling was started with. */
  deviceMetricsConfig: DeviceDataSamplingConfig | null;
  isSdkInitialized: boolean;
  isCallMode: boolean;
  /** Outlives the call pace: samples carry it until the call ends. */
  currentBookingId: string | null;
  callModeStartedAt: number | null;
  initializeSdkWithConfig: (config: DeviceDataSamplingConfig) => void;
  enterCallMode: (bookingId: string) => void;
  exitCallMode: () => void;
  clearBookingId: () => void;
}

export const useDeviceMetricsStore = create<DeviceMetricsState>((set) => ({
  deviceMetricsConfig: null,
  isSdkInitialized: false,
  isCallMode: false,
  currentBookingId: null,
  callModeStartedAt: null,
  initializeSdkWithConfig: (config) => set({ deviceMetricsConfig: config, isSdkInitialized: true }),
  enterCallMode: (id) => set({ isCallMode: true, currentBookingId: id, callModeStartedAt: Date.now() }),
  exitCallMode: () => set({ isCallMode: false, callModeStartedAt: null }),
  clearBookingId: () => set({ currentBookingId: null }),
}));
