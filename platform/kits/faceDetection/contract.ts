export const FaceDetectionStatus = {
  FACE_NOT_DETECTED: 'face_not_detected',
  FACE_DETECTED: 'face_detected',
} as const;

export type FaceStatus = (typeof FaceDetectionStatus)[keyof typeof FaceDetectionStatus];

/** The name under which the detector is put on a camera's track. */
export const FACE_EFFECT = 'facedetection';

export const SCAN_INTERVAL_MS = 3000;

/** Sizes are shares of the upright picture. A limit that is null or missing doesn't apply. */
export interface FaceDetectionNativeConfig {
  enableFaceDetection: boolean | null;
  faceScanTimerIntervalMs: number | null;
  /** So many scans in a row make a verdict. */
  thresholdConsecutiveFaceDetected: number | null;
  thresholdConsecutiveFaceNotDetected: number | null;
  /** Android, like the next three: the least area of a face. */
  thresholdFaceDetectionArea?: number | null;
  /** The zone in the middle in which a face counts. */
  thresholdFaceDetectionAreaWidth?: number | null;
  thresholdFaceDetectionAreaHeight?: number | null;
  /** How much of a face's width must lie in that zone. */
  intersectionWidthRatio?: number | null;
  /** iOS: the least width of a face. */
  minFaceSize?: number | null;
}

/** Watches one's own camera, on the device. No picture leaves it. */
export interface FaceDetection {
  initializeFaceDetectionConfig(config: FaceDetectionNativeConfig): void;
  /** From then on `FACE_EFFECT` can be put on a track. Fails in a build without the detector. */
  registerVideoFilters(): Promise<void>;
  release(): void;
  /** The event "FaceDetectionStatus". The same verdict may come again. */
  onStatus(listener: (status: FaceStatus) => void): () => void;
}
