import { recorder } from '@/platform/dev/recorder';
import type { DeviceSample } from '@/platform/kits/deviceSampler/contract';
import { transformUserConfigurations, type UserConfigurationsAnswer } from './configuration';
import * as metrics from './deviceMetrics';
import { sampleProperties } from './sampleProperties';
import { useDeviceMetricsStore } from './store';

const configOf = (sampling: UserConfigurationsAnswer['device_data_sampling_config']) =>
  transformUserConfigurations({ device_data_sampling_config: sampling }).deviceDataSamplingConfig;
const enabled = configOf({
  is_enabled: true,
  data: { performance_thresholds: { battery: { average: 20, high: 50, excellent: 80 } } },
});

/** Lets time pass, and gives the events of that time. */
async function eventsWithin(seconds: number) {
  recorder.calls.length = 0;
  await jest.advanceTimersByTimeAsync(seconds * 1000);
  return recorder
    .callsTo('firebaseAnalytics.logEvent')
    .map(([name, properties]) => ({ name, ...(properties as object) }));
}
const times = (count: number, name: string, booking_id: string) => Array(count).fill({ name, booking_id });

jest.useFakeTimers();
beforeEach(() => {
  jest.clearAllTimers();
  useDeviceMetricsStore.setState(useDeviceMetricsStore.getInitialState());
});

test('a call quickens the pace for a while, and its booking id stays until it ends', async () => {
  await metrics.initDeviceMetrics(enabled);
  expect(await eventsWithin(30)).toMatchObject(times(2, 'device_health_global', 'N/A'));
  expect(recorder.callsTo('meta.logEvent')).toEqual([]);

  await metrics.switchDeviceMetricsToCallMode({ id: '77' });
  // The seventh sample, after 21 seconds, only ends the fast window.
  expect(await eventsWithin(21)).toMatchObject(times(6, 'device_health_booking', '77'));
  expect(await eventsWithin(30)).toMatchObject(times(2, 'device_health_global', '77'));

  await metrics.revertDeviceMetricsToGlobalMode();
  expect(recorder.callsTo('deviceSampler.updateInterval')).toEqual([]);
  expect(await eventsWithin(15)).toMatchObject(times(1, 'device_health_global', 'N/A'));
});

test('samples are dropped while the sampler returns to the global pace', async () => {
  await metrics.initDeviceMetrics(enabled);
  await metrics.switchDeviceMetricsToCallMode({ id: '77' });
  recorder.answer('deviceSampler.updateInterval', () => new Promise((resolve) => setTimeout(resolve, 4000)));
  void metrics.revertDeviceMetricsToGlobalMode();

  expect(await eventsWithin(3)).toEqual([]);
  expect(await eventsWithin(3)).toMatchObject(times(1, 'device_health_global', 'N/A'));
});

test('only an enabled configuration starts the sampler: once, but again after a failure', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  for (const off of [undefined, { is_enabled: true }, { data: {} }])
    await metrics.initDeviceMetrics(configOf(off));
  await metrics.switchDeviceMetricsToCallMode({ id: '77' });
  expect(recorder.calls).toEqual([]);

  recorder.answer('deviceSampler.initialize', () => Promise.reject(new Error('broken')));
  await metrics.initDeviceMetrics(enabled);
  recorder.reset();
  await Promise.all([metrics.initDeviceMetrics(enabled), metrics.initDeviceMetrics(enabled)]);
  await metrics.initDeviceMetrics(enabled);
  expect(recorder.callsTo('deviceSampler.startCollection')).toEqual([
    [['cpu', 'memory', 'storage', 'network', 'battery'], 15],
  ]);
});

test('intervals that are no numbers count as missing', async () => {
  const [global, call] = ['odd', {}] as unknown[] as number[];
  await metrics.initDeviceMetrics(
    configOf({
      is_enabled: true,
      data: { global_sample_interval_secs: global, call_sample_interval_secs: call },
    }),
  );
  expect(await eventsWithin(30)).toHaveLength(2);
  await metrics.switchDeviceMetricsToCallMode({ id: '77' });
  expect(await eventsWithin(9)).toHaveLength(3);
});

test('a block is rated by its thresholds, and absent where it cannot be read', async () => {
  recorder.answer('deviceReadings.battery', async () => ({ batteryPercentage: 50 }));
  recorder.answer('deviceReadings.cpu', () => Promise.reject(new Error('unreadable')));
  await metrics.initDeviceMetrics(enabled);
  expect(await eventsWithin(15)).toMatchObject([
    { cpu: 'N/A', storage: 'N/A', config_status: '{"cpu":0,"memory":0,"network":0,"storage":0,"battery":3}' },
  ]);
});

test('a sample becomes seventeen compact properties', () => {
  recorder.answer('device.locale', () => ({ timeZone: 'Asia/Kolkata' }));
  const sample: DeviceSample = {
    timestamp: 1000,
    bridgeStartMs: Date.now() - 7,
    cpu: {
      currentCpuFrequency: 1.8,
      currentCpuUsagePercent: 0,
      maxCpuFrequency: 2.4,
      coreCount: 8,
      performanceLevel: 'EXCELLENT',
    },
    memory: {
      isLowMemory: false,
      nativeHeapAllocatedMB: 1,
      heapRemainingMB: 2,
      heapUsedMB: 3,
      totalRamGB: 4,
      ramUsagePercent: 5,
      heapLimitMB: 6,
      availableRamGB: 7,
    },
    network: {
      networkType: 'cellular',
      carrierName: '',
      cellularType: '4g',
      signalStrength: 3,
      isConnected: true,
      downloadSpeed: 9,
      uploadSpeed: 1,
      performanceLevel: 'LOW',
    },
    storage: { totalStorageGB: 64, availableStorageGB: 9.5, performanceLevel: 'AVERAGE' },
    battery: { batteryPercentage: 80, batteryStatus: 'Not charging', temperature: 31, voltage: 4.1 },
  };
  expect(Object.entries(sampleProperties(sample, '77'))).toEqual([
    ['screen_name', 'N/A'],
    ['device_brand', 'web'],
    ['device_model', 'N/A'],
    ['os_type', 'android'],
    ['os_version', '34'],
    ['booking_id', '77'],
    ['collection_timestamp', '{"ct":1000,"ned":"N/A","bo":7}'],
    ['cpu', '{"ccf":1.8,"ccup":0,"mcf":2.4,"mpc":"N/A","cc":8}'],
    ['memory', '{"ilm":0,"nha":1,"hr":2,"hu":3,"tram":4,"rup":5,"hl":6,"aram":7}'],
    ['memory_ram', '{"ilm":0,"tram":4,"rup":5,"aram":7}'],
    ['memory_heap', '{"nha":1,"hr":2,"hu":3,"hl":6}'],
    ['network_core', '{"nt":"cellular","cn":"N/A","ct":"4g","ss":3,"ic":1}'],
    ['network_strength', '{"bd":"N/A","ds":9,"us":1}'],
    ['storage', '{"ts":64,"as":9.5}'],
    ['battery', '{"bp":80,"ic":"N/A","bs":4,"tp":31,"vt":4.1}'],
    ['config_status', '{"cpu":4,"memory":0,"network":1,"storage":2,"battery":0}'],
    ['timezone', 'Asia/Kolkata'],
  ]);
});
