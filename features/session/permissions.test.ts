import { logGenericEvent } from '@/analytics/events';
import { RemoteConfigService } from '@/core/remoteConfig';
import { globalValues, resetAllGlobalState } from '@/core/state/globalValues';
import { recorder } from '@/platform/dev/recorder';
import {
  checkPermissions,
  requestBluetoothPermission,
  requestCameraPermission,
  requestLocationPermission,
} from './permissions';

jest.mock('@/analytics/events');

beforeEach(() => {
  jest.clearAllMocks();
  for (const level of ['info', 'error'] as const) jest.spyOn(console, level).mockImplementation();
  resetAllGlobalState();
});

test.each([
  ['undetermined', 'chat_screen', true, 1, 1],
  ['undetermined', undefined, true, 1, 0],
  ['denied', 'chat_screen', false, 0, 0],
  ['granted', 'chat_screen', true, 0, 0],
])('the camera, %s so far, asked from %s', async (status, screenName, granted, dialogs, events) => {
  recorder.answer('permissions.status', async () => status);
  expect(await requestCameraPermission(screenName)).toBe(granted);
  expect(globalValues.getState().isCameraAccess).toBe(granted);
  expect(recorder.callsTo('permissions.request')).toHaveLength(dialogs);
  expect(logGenericEvent).toHaveBeenCalledTimes(events);
});

test.each([
  ['30', undefined],
  ['31', true],
])('Bluetooth at API level %s answers %s', async (level, answer) => {
  recorder.answer('device.osVersion', () => level);
  expect(await requestBluetoothPermission()).toBe(answer);
});

test('a check that fails half way keeps what it has read', async () => {
  recorder.answer('permissions.status', async (name) =>
    name === 'camera' ? 'granted' : Promise.reject(new Error('Gone')),
  );
  expect(await checkPermissions()).toEqual({
    camera: true,
    microphone: false,
    notifications: false,
    bluetooth: false,
  });
});

test('the place is asked for only when switched on, and one without an address leaves the last', async () => {
  const place = { city: 'Pune', country: 'India' };
  recorder.answer('location.currentPlace', async () => place);
  expect(await requestLocationPermission()).toBe(false);
  expect(recorder.callsTo('permissions.request')).toEqual([]);

  jest.spyOn(RemoteConfigService, 'getValue').mockReturnValue(true);
  expect(await requestLocationPermission()).toEqual(place);
  recorder.answer('location.currentPlace', async () => null);
  expect(await requestLocationPermission()).toBe(false);
  expect(globalValues.getState().isLocationAccess).toEqual(place);
});
