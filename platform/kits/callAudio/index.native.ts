import { callManager, type AudioDevicesState } from '@stream-io/video-react-native-sdk';
import { Platform } from 'react-native';
import type { AudioRoutes, CallAudio } from './contract';

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** An iPhone's call is not held to the ear. */
const filterIOSRoutes = ({ devices }: AudioDevicesState) =>
  devices
    .map(({ id, type, name }) => ({ id, name: type && type !== 'Unknown' ? type : name }))
    .filter(({ name }) => name && !/earpiece|receiver|phone/i.test(name));

function routesOf(status: AudioDevicesState): AudioRoutes {
  const isIOS = Platform.OS === 'ios';
  const routes = isIOS ? filterIOSRoutes(status) : status.devices.map(({ id, name }) => ({ id, name }));
  const selected = routes.find(({ id }) => id === status.selectedDeviceId);
  return { routes, current: selected ?? (isIOS ? routes[0] : undefined) };
}

export const callAudio: CallAudio = {
  // The kit only notes this. It starts and stops the native side itself, when a call is joined and left.
  start: () => callManager.start({ audioRole: 'communicator', deviceEndpointType: 'speaker' }),
  stop: () => callManager.stop(),

  getRoutes: async () => routesOf(await callManager.audioDevices.getStatus()),
  onChange: (listener) => callManager.audioDevices.addChangeListener((status) => listener(routesOf(status))),

  // The device is selected last: the loudspeaker's switch picks one of its own, and takes a moment to settle.
  async choose(route) {
    const isSpeaker = /speaker/i.test(route.name);
    callManager.speaker.setForceSpeakerphoneOn(isSpeaker);

    if (Platform.OS !== 'ios') {
      await wait(100);
      callManager.audioDevices.select(route.id);
      return route;
    }
    if (!isSpeaker) {
      await wait(150);
      callManager.speaker.setForceSpeakerphoneOn(false);
    }
    callManager.audioDevices.select(route.id);
    return (await callAudio.getRoutes()).current;
  },
};
