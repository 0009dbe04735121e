import { firebaseDataHandler, StreamVideoClient, StreamVideoRN } from '@stream-io/video-react-native-sdk';
import type { VideoLogin, VideoPushConfig, VideoService } from './contract';

// The kit, with WebRTC and RxJS, outweighs the rest of the start. Its first push or client loads it, and nothing else may.

let isLoaded = false;
let handOverPushConfig: (() => void) | undefined;

function load() {
  if (isLoaded) return;
  isLoaded = true;
  handOverPushConfig?.();
}

function connect({ apiKey, user, fetchToken }: VideoLogin) {
  load();
  return StreamVideoClient.getOrCreateInstance({ apiKey, user, tokenProvider: fetchToken });
}

// Rings through @stream-io/react-native-callingx, and throws in a build without that package, as ours still is.
async function configurePushes({
  providerName,
  smallIcon,
  incomingChannel,
  incomingTitle,
  login,
}: VideoPushConfig) {
  StreamVideoRN.setPushConfig({
    isExpo: true,
    ios: { pushProviderName: providerName },
    android: {
      pushProviderName: providerName,
      smallIcon,
      incomingChannel,
      titleTransformer: (name, incoming) => (incoming ? incomingTitle(name) : name),
    },
    async createStreamVideoClient() {
      const known = await login();
      return known ? connect(known) : undefined;
    },
  });
}

export const videoService: VideoService = {
  setPushConfig: (config) =>
    new Promise((resolve) => {
      handOverPushConfig = () => resolve(configurePushes(config));
    }),

  async handlePush(data) {
    if (data.sender !== 'stream.video') return;
    load();
    await firebaseDataHandler(data as Record<string, string>);
  },

  async unregisterPushes() {
    // The kit takes back only what it has registered in this run.
    if (isLoaded) await StreamVideoRN.onPushLogout();
  },

  connect: async (login) => connect(login) as never,
  setAutoEnterPiP() {},
};
