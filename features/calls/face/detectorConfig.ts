import { isIOS } from '@/core/utils/device';
import { SCAN_INTERVAL_MS, type FaceDetectionNativeConfig } from '@/platform/kits/faceDetection/contract';
import type { FaceDetectionSettings } from '../booking';

/** Only a missing field takes its default: a null is handed on. */
export function getFaceDetectionInitializationConfig(
  settings?: FaceDetectionSettings | null,
): FaceDetectionNativeConfig {
  const {
    face_scan_timer_interval_ms: faceScanTimerIntervalMs = SCAN_INTERVAL_MS,
    enable_face_detection: enableFaceDetection = false,
    threshold_consecutive_face_detected: thresholdConsecutiveFaceDetected = 1,
    threshold_consecutive_face_not_detected: thresholdConsecutiveFaceNotDetected = 3,
    threshold_face_detection_area: thresholdFaceDetectionArea = 0.05,
    threshold_face_detection_area_width: thresholdFaceDetectionAreaWidth = 0.65,
    threshold_face_detection_area_height: thresholdFaceDetectionAreaHeight = 0.95,
    intersection_width_ratio: intersectionWidthRatio = 1,
    min_face_size: minFaceSize = 0.2,
  } = settings ?? {};

  const common = {
    faceScanTimerIntervalMs,
    enableFaceDetection,
    thresholdConsecutiveFaceDetected,
    thresholdConsecutiveFaceNotDetected,
  };
  if (isIOS()) return { ...common, minFaceSize };
  return {
    ...common,
    thresholdFaceDetectionArea,
    thresholdFaceDetectionAreaWidth,
    thresholdFaceDetectionAreaHeight,
    intersectionWidthRatio,
  };
}
