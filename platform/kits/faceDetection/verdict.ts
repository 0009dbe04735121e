import { FaceDetectionStatus, type FaceDetectionNativeConfig, type FaceStatus } from './contract';

/** In shares of the upright picture, from its top left corner. */
export interface FaceBox {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Sums of shares are not exact, and a face wholly inside must meet a ratio of 1. */
const ROUNDING = 1e-6;

function counts({ x, y, width, height }: FaceBox, config: FaceDetectionNativeConfig): boolean {
  if (width < (config.minFaceSize ?? 0)) return false;
  if (width * height < (config.thresholdFaceDetectionArea ?? 0)) return false;
  if (Math.abs(y + height / 2 - 0.5) > (config.thresholdFaceDetectionAreaHeight ?? Infinity) / 2)
    return false;

  const zone = config.thresholdFaceDetectionAreaWidth ?? Infinity;
  const inside = Math.min(x + width, 0.5 + zone / 2) - Math.max(x, 0.5 - zone / 2);
  // A face close to the camera is wider than the zone: it is enough that it fills it.
  return inside > 0 && inside / Math.min(width, zone) + ROUNDING >= (config.intersectionWidthRatio ?? 0);
}

/** Takes scan after scan, and answers with the verdict whenever that changes. */
export function createJudge(config: FaceDetectionNativeConfig) {
  let verdict: FaceStatus | undefined;
  let seen: FaceStatus | undefined;
  let inARow = 0;

  return (faces: FaceBox[]): FaceStatus | undefined => {
    const hasFace = faces.some((face) => counts(face, config));
    const status = hasFace ? FaceDetectionStatus.FACE_DETECTED : FaceDetectionStatus.FACE_NOT_DETECTED;
    inARow = status === seen ? inARow + 1 : 1;
    seen = status;

    const needed = hasFace
      ? config.thresholdConsecutiveFaceDetected
      : config.thresholdConsecutiveFaceNotDetected;
    if (status === verdict || inARow < (needed ?? 1)) return undefined;
    verdict = status;
    return verdict;
  };
}
