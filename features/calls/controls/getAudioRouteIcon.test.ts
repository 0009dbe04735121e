import { getAudioRouteIcon } from './getAudioRouteIcon';

test.each([
  ['Bluetooth SPEAKER', 'SpeakerHigh'],
  ['Headphones', 'Headset'],
  ['Phone', 'Phone'],
  ['Buds 2', 'Bluetooth'],
  [undefined, 'Bluetooth'],
])('%s shows %s', (name, icon) => expect(getAudioRouteIcon(name)).toBe(icon));
