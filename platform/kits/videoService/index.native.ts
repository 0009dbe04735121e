import { NativeModules, Platform } from 'react-native';
import type { VideoService } from './contract';
import { bindClient } from './stream/bindClient';

// The kit, with WebRTC and RxJS, outweighs the rest of the start. The first client loads it, and nothing else may.
export const videoService: VideoService = {
  connect: async (login) => bindClient(login),

  setAutoEnterPiP(isOn) {
    if (Platform.OS === 'android') NativeModules.StreamVideoReactNative.canAutoEnterPipMode(isOn);
  },
};
