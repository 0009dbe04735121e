import type { VideoPushConfig, VideoService } from './contract';

const mockSteps: string[] = [];
jest.mock('@stream-io/video-react-native-sdk', () => ({
  StreamVideoRN: {
    setPushConfig() {
      mockSteps.push('configuration');
      throw new Error('No ringing in this build');
    },
  },
  StreamVideoClient: { getOrCreateInstance: () => mockSteps.push('client') },
  firebaseDataHandler: () => mockSteps.push('push'),
}));

const login = {
  apiKey: 'key',
  hubUrl: '',
  user: { id: '4', name: 'Priya' },
  fetchToken: async () => 'token',
};

test.each<[string, (service: VideoService) => unknown]>([
  ['client', (service) => service.connect(login)],
  ['push', (service) => service.handlePush({ sender: 'stream.video' })],
])(
  'the kit gets its configuration once, just before its first %s, even if it refuses it',
  async (step, use) => {
    jest.resetModules();
    mockSteps.length = 0;
    const service: VideoService = require('./index.native').videoService;

    const handedOver = service.setPushConfig({} as VideoPushConfig);
    await service.handlePush({ sender: 'stream.chat' });
    await service.unregisterPushes();
    expect(mockSteps).toEqual([]);

    await Promise.all([use(service), use(service), expect(handedOver).rejects.toThrow('No ringing')]);
    expect(mockSteps).toEqual(['configuration', step, step]);
  },
);
