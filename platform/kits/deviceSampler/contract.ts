export type PerformanceLevel = 'UNKNOWN' | 'LOW' | 'AVERAGE' | 'HIGH' | 'EXCELLENT';

/** What can be measured. Whatever a device doesn't tell is absent. */
export interface Measurements {
  cpu: {
    currentCpuFrequency?: number;
    currentCpuUsagePercent?: number;
    maxCpuFrequency?: number;
    mediaPerformanceClass?: number;
    coreCount?: number;
  };
  memory: {
    isLowMemory?: boolean;
    nativeHeapAllocatedMB?: number;
    heapRemainingMB?: number;
    heapUsedMB?: number;
    totalRamGB?: number;
    ramUsagePercent?: number;
    heapLimitMB?: number;
    availableRamGB?: number;
  };
  network: {
    networkType?: string;
    carrierName?: string | null;
    cellularType?: string | null;
    signalStrength?: number | null;
    isConnected?: boolean | null;
    /** The three speeds are in Mbit/s. */
    bandwidthAverage?: number | null;
    downloadSpeed?: number | null;
    uploadSpeed?: number | null;
  };
  storage: { totalStorageGB?: number; availableStorageGB?: number };
  battery: {
    batteryPercentage?: number;
    isCharging?: boolean;
    batteryStatus?: string;
    temperature?: number;
    voltage?: number;
  };
}

export type PerformanceClass = keyof Measurements;

export type DeviceSample = {
  [Class in PerformanceClass]?: Measurements[Class] & { performanceLevel?: PerformanceLevel };
} & {
  deviceName?: string | null;
  timestamp?: number;
  nativeExecutionDurationMs?: number;
  /** When the sample was handed over, in milliseconds since the epoch. */
  bridgeStartMs?: number;
};

/**
 * For each class, the least value that earns a level. What is rated: the number of cores, the RAM in GB, the download
 * speed, the free storage in GB and the battery's percentage. A class without thresholds is rated "UNKNOWN".
 */
export type PerformanceThresholds = Record<
  PerformanceClass,
  { average?: number; high?: number; excellent?: number }
>;

export interface DeviceSampler {
  initialize(thresholds: PerformanceThresholds): Promise<void>;
  startCollection(classes: readonly PerformanceClass[], intervalSecs: number): Promise<void>;
  updateInterval(intervalSecs: number): Promise<void>;
  onSample(listener: (sample: DeviceSample) => void): () => void;
}
