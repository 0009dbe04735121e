import { useEffect } from 'react';
import { initDeviceMetrics } from './deviceMetrics';
import { useUserConfigurations } from './useUserConfigurations';

/** Starts device-health sampling once the server has switched it on for this user. */
export function useAppConfigurations() {
  const config = useUserConfigurations().data?.transformed.deviceDataSamplingConfig ?? null;
  useEffect(() => void initDeviceMetrics(config), [config]);
}
