import { listens, recorded } from '../recorded';
import type { FaceDetection } from './contract';

export const faceDetection = recorded<FaceDetection>('faceDetection', {
  initializeFaceDetectionConfig() {},
  registerVideoFilters: async () => {},
  release() {},
  onStatus: listens,
});
