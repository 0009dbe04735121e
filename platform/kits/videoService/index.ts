import { recorded } from '../recorded';
import type { VideoService } from './contract';

/** In a browser, calls go through the local back end's hub. */
export const videoService = recorded<VideoService>('videoService', {
  connect: async (login) => (await import('./hub/createHubClient')).createHubClient(login),
  setAutoEnterPiP: () => {},
});
