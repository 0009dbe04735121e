import { recorded } from '../recorded';
import type { VideoService } from './contract';

/** In a browser, calls go through the local back end's hub, and no push rings. */
export const videoService = recorded<VideoService>('videoService', {
  setPushConfig: async () => {},
  handlePush: async () => {},
  unregisterPushes: async () => {},
  connect: async (login) => (await import('./hub/createHubClient')).createHubClient(login),
  setAutoEnterPiP: () => {},
});
