import { requireOptionalNativeModule } from 'expo';
import { FACE_EFFECT, SCAN_INTERVAL_MS, type FaceDetection } from './contract';
import { createJudge, type FaceBox } from './verdict';

/** modules/face-detection. Calls work in a build without it. */
interface FaceDetectionModule {
  /** At 0 it looks at nothing. */
  setScanInterval(ms: number): void;
  registerEffect(name: string): Promise<void>;
  addListener(event: 'faces', listener: (scan: { faces: FaceBox[] }) => void): { remove(): void };
}

const detector = requireOptionalNativeModule<FaceDetectionModule>('FaceDetectionModule');

let judge: ReturnType<typeof createJudge> | undefined;

export const faceDetection: FaceDetection = {
  initializeFaceDetectionConfig(config) {
    judge = config.enableFaceDetection ? createJudge(config) : undefined;
    detector?.setScanInterval(judge ? config.faceScanTimerIntervalMs || SCAN_INTERVAL_MS : 0);
  },
  async registerVideoFilters() {
    if (!detector) throw new Error('This build has no face detector');
    await detector.registerEffect(FACE_EFFECT);
  },
  release() {
    judge = undefined;
    detector?.setScanInterval(0);
  },
  onStatus(listener) {
    const subscription = detector?.addListener('faces', ({ faces }) => {
      const verdict = judge?.(faces);
      if (verdict) listener(verdict);
    });
    return () => subscription?.remove();
  },
};
