import { describeError, isCancellation } from '@/core/errors';
import { apiClient } from '@/core/http/apiClient';
import { crashReports } from '@/platform/kits/crashReports';
import type { FaceStatus } from '@/platform/kits/faceDetection/contract';
import type { BookingId } from '../booking';

const FaceDetectionEnums = { face_not_detected: 0, face_detected: 1 } satisfies Record<FaceStatus, number>;

/** Tells the server. Never fails. */
export async function reportFaceStatus(status: FaceStatus, booking_id: BookingId | undefined): Promise<void> {
  const report = { event_type: FaceDetectionEnums[status], timestamp: new Date().toISOString(), booking_id };
  try {
    await apiClient.post('/bookings/face-detection/', report);
  } catch (error) {
    if (!isCancellation(error)) crashReports.log(`Ack status handling failed ${describeError(error)}`);
  }
}
