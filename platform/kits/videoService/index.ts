import { recorded } from '../recorded';
import type { VideoService } from './contract';

export const videoService = recorded<VideoService>('videoService', {
  setPushConfig: async () => {},
  handlePush: async () => {},
  unregisterPushes: async () => {},
  connect: async () => null,
  setAutoEnterPiP: () => {},
});
