import { firebaseDataHandler, StreamVideoClient, StreamVideoRN } from '@stream-io/video-react-native-sdk';
import type { VideoLogin, VideoService } from './contract';

const connect = ({ apiKey, user, fetchToken }: VideoLogin) =>
  StreamVideoClient.getOrCreateInstance({ apiKey, user, tokenProvider: fetchToken });

export const videoService: VideoService = {
  // Rings through @stream-io/react-native-callingx, and throws in a build without that package, as ours still is.
  setPushConfig: ({ providerName, smallIcon, incomingChannel, incomingTitle, login }) =>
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
    }),

  async handlePush(data) {
    if (data.sender === 'stream.video') await firebaseDataHandler(data as Record<string, string>);
  },

  unregisterPushes: () => StreamVideoRN.onPushLogout(),
  connect,
};
