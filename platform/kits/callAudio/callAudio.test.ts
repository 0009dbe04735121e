import { Platform } from 'react-native';
import { callAudio } from './index.native';

const mockSteps: string[] = [];
const mockStatus = {
  selectedDeviceId: 'ear',
  devices: [
    { id: 'loud', name: 'Speaker', type: 'Speaker' },
    { id: 'ear', name: 'Earpiece', type: 'Earpiece' },
    { id: 'wire', name: 'Headphones', type: 'Wired Headset' },
    { id: 'buds', name: 'Buds 2', type: 'Bluetooth Device' },
  ],
};
jest.mock('@stream-io/video-react-native-sdk', () => ({
  callManager: {
    speaker: {
      setForceSpeakerphoneOn: (isOn: boolean) => mockSteps.push(`${Date.now()} loudspeaker ${isOn}`),
    },
    audioDevices: {
      getStatus: async () => mockStatus,
      select: (id: string) => mockSteps.push(`${Date.now()} select ${id}`),
    },
  },
}));

test.each([
  ['android', ['Speaker', 'Earpiece', 'Headphones', 'Buds 2'], 'ear'],
  ['ios', ['Speaker', 'Wired Headset', 'Bluetooth Device'], 'loud'],
] as const)('%s offers %j', async (os, names, currentId) => {
  jest.replaceProperty(Platform, 'OS', os);
  const { routes, current } = await callAudio.getRoutes();
  expect([routes.map(({ name }) => name), current?.id]).toEqual([names, currentId]);
});

test.each([
  ['android', 'loud', 'Speaker', ['0 loudspeaker true', '100 select loud']],
  ['android', 'buds', 'Buds 2', ['0 loudspeaker false', '100 select buds']],
  ['ios', 'loud', 'Speaker', ['0 loudspeaker true', '0 select loud']],
  ['ios', 'buds', 'Bluetooth Device', ['0 loudspeaker false', '150 loudspeaker false', '150 select buds']],
] as const)('%s selects "%s" after the loudspeaker has settled', async (os, id, name, steps) => {
  jest.useFakeTimers({ now: 0 });
  jest.replaceProperty(Platform, 'OS', os);
  mockSteps.length = 0;
  await Promise.all([callAudio.choose({ id, name }), jest.runAllTimersAsync()]);
  expect(mockSteps).toEqual(steps);
});
