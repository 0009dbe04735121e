import { numberOf } from '@/core/utils/values';
import type { PerformanceThresholds } from '@/platform/kits/deviceSampler/contract';

export interface UserConfigurationsAnswer {
  device_data_sampling_config?: {
    is_enabled?: boolean | null;
    data?: {
      performance_thresholds?: Partial<PerformanceThresholds> | null;
      weightage?: object | null;
      global_sample_interval_secs?: number | null;
      call_sample_interval_secs?: number | null;
      call_data_sampling_duration_secs?: number | null;
    } | null;
  } | null;
}

function toSamplingConfig(sent: UserConfigurationsAnswer['device_data_sampling_config']) {
  if (!sent?.data) return null;
  const { performance_thresholds: thresholds, ...data } = sent.data;
  return {
    isEnabled: sent.is_enabled ?? false,
    performanceThresholds: {
      memory: thresholds?.memory ?? {},
      battery: thresholds?.battery ?? {},
      cpu: thresholds?.cpu ?? {},
      network: thresholds?.network ?? {},
      storage: thresholds?.storage ?? {},
    },
    weightage: data.weightage ?? {},
    // An interval that is no number would have the sampler run without a pause.
    globalSampleIntervalSecs: numberOf(data.global_sample_interval_secs) ?? 15,
    callSampleIntervalSecs: numberOf(data.call_sample_interval_secs) ?? 3,
    /** How long the call pace lasts after a call is joined. */
    callDataSamplingDurationSecs: numberOf(data.call_data_sampling_duration_secs) ?? 20,
  };
}

export type DeviceDataSamplingConfig = NonNullable<ReturnType<typeof toSamplingConfig>>;

export const transformUserConfigurations = (answer?: UserConfigurationsAnswer | null) => ({
  deviceDataSamplingConfig: toSamplingConfig(answer?.device_data_sampling_config),
});
